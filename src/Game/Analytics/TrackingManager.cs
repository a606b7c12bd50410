using Morvane.Engine;

namespace QProject;

/// <summary>Hears from the whole game what the player does. No analytics service is attached: reports end here.</summary>
public sealed partial class TrackingManager : Component
{
    public enum StopTrackingReason
    {
        BUY_OVER_TWO_100_PACKS = 0,
        BUY_100_AND_50_PACKS = 1,
        BUY_100_PACK_FIRST = 2,
        GAMEMONEY_OVER_25M = 3,
        PAYMONEY_OVER_50K = 4,
    }

    string? userId;

    static QSystem Game => SingletonMono<QSystem>.instance;

    public void SetUserId(string? userId) => this.userId = userId;

    public string? GetUserId() => userId;

    /// <summary>Leaves a player out of the figures whose numbers are not plausible.</summary>
    public void StopTracking(StopTrackingReason reason) => Game.userData.skipTracking = true;

    /// <summary>A lendable boost was gained or lost.</summary>
    public void BoostItemMonitor(string action, string boostname, string reason) { }

    /// <summary>What happened to a lendable boost up to its loss.</summary>
    public void LogFBBoostItemProblem(string log) { }

    /// <summary>Gold was spent; the mark that told of it is taken back.</summary>
    public void SpentGold(string spentGroup, string spentName, int spentValue) => Game.isSpentGoldSuccess = false;

    public void AmmoPurchased(UpgradeWeaponRecord curWeaponConfig) { }

    public void ArmorUpgraded(InfoArmor info, int price, PriceType priceType) { }

    public void ArmorRepaired(int lastDurability, InfoArmor curInfo, int price, PriceType priceType) { }

    /// <summary>What an arrow at the bull's-eyes has won.</summary>
    public void LogFBLazyEventBulleyesShotTarget(string reward) { }

    public void LogFBMissionEndlessLuckyGift(int wave, int gold, int cash, string item, int value) { }

    /// <summary>A death had to be ended by force: its clip never reported.</summary>
    public void LogFBForceKillZomebie(ZombieModel kind) { }
}
