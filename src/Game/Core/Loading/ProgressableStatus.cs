namespace QProject;

public enum ProgressableStatus { Pending = 0, Running = 1, Finished = 2 }
