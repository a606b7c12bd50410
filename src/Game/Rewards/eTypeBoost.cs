namespace QProject;

/// <summary>The boosts that a battle can pay.</summary>
public enum eTypeBoost : byte
{
    Damage = 0,
    Critical = 1,
    FireRate = 2,
    NoReloadLimited = 3,
    InfityBulletLimited = 4,
}
