namespace QProject;

public enum CheckSaveLoadResult { SUCCESS = 1, FAILED = 2, CANCEL = 3 }
