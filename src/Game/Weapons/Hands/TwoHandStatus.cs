namespace QProject;

/// <summary>What the player's hands are doing with the gun or a grenade.</summary>
public enum TwoHandStatus
{
    None = 0,
    BringGunUp = 1,
    Idle = 2,
    ShootStart = 3,
    ShootIdle = 4,
    ShootEnd = 5,
    Reloading = 6,
    TakeGunDownThrowGrenades = 7,
    ThrowGrenadesStart = 8,
    ThrowGrenadesIdle = 9,
    ThrowGrenadesEnd = 10,
    TakeGunDownChangeGun = 11,
    /// <summary>Works the bolt.</summary>
    SniperLoad = 12,
    /// <summary>The scope is being raised, or in use.</summary>
    SniperZoomIn = 13,
    SniperZoomOut = 14,
}
