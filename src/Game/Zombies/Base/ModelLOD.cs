namespace QProject;

/// <summary>Levels of detail of a body.</summary>
public enum ModelLOD { Hi = 0, Med = 1, Lo = 2 }
