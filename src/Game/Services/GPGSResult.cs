namespace QProject;

public enum GPGSResult { FAILED = 0, SUCCESS = 1 }
