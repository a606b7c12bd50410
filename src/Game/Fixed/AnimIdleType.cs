namespace QProject;

/// <summary>Ways to stand about.</summary>
public enum AnimIdleType { None = 0, Idle1 = 1, Idle2 = 2, Idle3 = 3 }
