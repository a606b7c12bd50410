namespace QProject;

/// <summary>How hard a hit is.</summary>
public enum AnimStrength { Normal = 0, NormalExplode = 1, Strong = 2, StrongExplode = 3 }
