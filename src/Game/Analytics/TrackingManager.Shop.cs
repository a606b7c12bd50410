namespace QProject;

// What the shop and the equipment screen report.
public sealed partial class TrackingManager
{
    public enum WeaponAction { UNLOCK = 0, BUY = 1, UPGRADE = 2 }

    public enum PurchaseResult { SUCCEEDED = 0, FAILED = 1, CANCELLED = 2 }

    public enum GAVirtualCurrency { GOLD = 0, CASH = 1, OTHER = 2 }

    /// <summary>The question about a gun was opened, and how it ended.</summary>
    public void StartBuyWeapon(WeaponAction action, int weaponID, int curLevel, int price, int priceType, bool isSaleOff) { }

    public void EndBuyWeapon(WeaponAction action, PurchaseResult result, int weaponID, int curLevel, int price, int priceType, bool isSaleOff) { }

    /// <summary>The question about grenades, aid kits or a boost was opened, and how it ended.</summary>
    public void StartBuyItem(int itemID, int amount, int price, PriceType priceType) { }

    public void EndBuyItem(PurchaseResult result, int itemID, string itemName, int amount, int price, PriceType priceType) { }

    public void LogFBBuyGun(string gunName, string buyFrom, string buyBy, int price, bool isTrialGun) { }

    public void LogFBBuyGuntrial(string gunName, int goldPrice, int minuteRemainSaleoff) { }

    public void LogFBUpgradeGun(string gunName, int upgradePrice, int gunNewLevel) { }

    public void LogFBSellingSkin(string skinName, int goldToBuy, string place, string skinType) { }

    public void LogGA_BuyGun(GAVirtualCurrency buyCurrency, int buyAmount, string gunName, int skinIdx) { }

    /// <summary>A battle begins: its own counts start anew.</summary>
    public void ResetTrackingVariable() { }

    public void LogStartBattle() { }

    public void LogFBStartMissionEndless(int playPerDay, bool hasBoostNoReload, bool hasNoLitmitBullet) { }

    /// <summary>The player went where a screen pointed.</summary>
    public void RecommendationFollowed(string action, string itemID, string location) { }
}
