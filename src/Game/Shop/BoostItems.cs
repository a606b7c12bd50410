namespace QProject;

/// <summary>The boosts, by the number under which they are saved; the shop adds 10 to it.</summary>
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
