namespace QProject;

/// <summary>Boosts for a battle. Saves contain these numbers; the shop adds 10 to them.</summary>
public enum BoostItems
{
    None = -1,
    NoLimitBullet = 0,
    NeverReload = 1,
    IncreaseDamage50 = 2,
    IncreaseFireSpeed30 = 3,
    DoubleGold = 4,
    DoubleXP = 5,
    DoubleFatalRate = 6,
    NeverRepair = 7,
    Count = 8,
}
