namespace QProject;

/// <summary>How a gun fires.</summary>
public enum GunType
{
    Unknown = 0,
    Normal = 1,
    ShotGun = 2,
    AutoAim = 3,
    MiniGun = 4,
    MiniGrenades = 5,
    Lightning = 6,
    ShockWave = 7,
    Flame = 8,
    Sniper = 9,
    Crossbow = 10,
}
