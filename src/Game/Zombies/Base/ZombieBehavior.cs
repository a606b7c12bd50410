namespace QProject;

/// <summary>A step of a script.</summary>
public enum ZombieBehavior { None = 0, Stand = 1, Move = 2, Attack = 3 }
