namespace QProject;

// Callers outside the game rely on these names.
public enum LogType { Error, Assert, Warning, Log, Exception }
