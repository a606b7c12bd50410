namespace QProject;

public enum LogType { Error, Assert, Warning, Log, Exception }
