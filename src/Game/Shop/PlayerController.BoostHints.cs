namespace QProject;

public sealed partial class PlayerController
{
    /// <summary>Descriptions of the boosts in English, to be translated where they are shown.</summary>
    public static readonly IReadOnlyDictionary<BoostItems, string> BoostHints = new Dictionary<BoostItems, string>
    {
        [BoostItems.NoLimitBullet] = "NO NEED TO BUY BULLET, FOREVER!",
        [BoostItems.NeverReload] = "NO NEED TO RELOAD IN BATTLE",
        [BoostItems.IncreaseDamage50] = "ADD MORE DAMAGE IN 1 BATTLE",
        [BoostItems.IncreaseFireSpeed30] = "SHOOT FASTER IN 1 BATTLE",
        [BoostItems.DoubleGold] = "DOUBLE ALL YOUR CASH EARN",
        [BoostItems.DoubleFatalRate] = "X2 CRITICAL RATE IN 1 BATTLE",
        [BoostItems.NeverRepair] = "NO NEED TO REPAIR GUN ANYMORE",
    };
}
