namespace QProject;

/// <summary>What happens to a body part that a shot destroys.</summary>
public enum GunEffect { None = 0, DropPart = 3, ExplosePart = 4, CritDropPart = 5, CritExplosePart = 6 }
