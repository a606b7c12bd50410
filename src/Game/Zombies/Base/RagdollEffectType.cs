namespace QProject;

/// <summary>What throws a ragdoll.</summary>
public enum RagdollEffectType { None = 0, Force = 1, Explosion = 2, Mix = 3 }
