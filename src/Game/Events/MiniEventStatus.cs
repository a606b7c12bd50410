namespace QProject;

public enum MiniEventStatus { Incoming, Active, Finished }
