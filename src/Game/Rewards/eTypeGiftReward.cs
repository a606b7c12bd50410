namespace QProject;

/// <summary>Contents of a gift in a battle.</summary>
public enum eTypeGiftReward : byte
{
    /// <summary>Cash.</summary>
    GameMoney = 0,
    /// <summary>Gold.</summary>
    PayMoney = 1,
    Grenades = 2,
    AidKit = 3,
    /// <summary>The token of a live event.</summary>
    Event = 4,
    InfinityBulletLimited = 5,
    NoReloadLimited = 6,
    BoostDamage = 7,
    BoostCritical = 8,
    BoostFireRate = 9,
    CrossbowPiece = 10,
    CrossbowArrow = 11,
}
