namespace QProject;

/// <summary>How a zombie leaves a ledge.</summary>
public enum JumpType { None = 0, JumpNow = 1, ClimbAndJump = 2 }
