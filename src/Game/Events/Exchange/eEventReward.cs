namespace QProject;

/// <summary>Rewards of the item exchange, with the numbers of its description.</summary>
public enum eEventReward
{
    PayMoney = 0, AidKit = 1, Grenades = 2, InfiniteBullets = 3, BuffDamage = 4, DoubleMoney = 5, NoReload = 6, FireRate = 7,
    DoubleCritical = 8, NeverRepair = 9,
}
