namespace QProject;

public enum SaveLoadType { SaveData = 1, LoadData = 2 }
