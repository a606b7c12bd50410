namespace QProject;

// Guns and their skins.
public sealed partial class TrackingManager
{
    public enum WeaponAction { UNLOCK = 0, BUY = 1, UPGRADE = 2 }

    public void LogFBBuyGun(string gunName, string buyFrom, string buyBy, int price, bool isTrialGun) { }

    public void LogFBUpgradeGun(string gunName, int upgradePrice, int gunNewLevel) { }

    public void LogFBSellingSkin(string skinName, int goldToBuy, string place, string skinType) { }

    /// <summary>The gun on sale was bought.</summary>
    public void LogFBBuyGuntrial(string gunName, int goldPrice, int minuteRemainSaleoff) { }
}
