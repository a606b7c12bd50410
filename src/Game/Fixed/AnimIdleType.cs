namespace QProject;

/// <summary>The idle animations.</summary>
public enum AnimIdleType { None = 0, Idle1 = 1, Idle2 = 2, Idle3 = 3 }
