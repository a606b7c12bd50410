namespace QProject;

// Guns and their skins.
public sealed partial class TrackingManager
{
    const int MaxSalePrice = 6000;

    public enum WeaponAction { UNLOCK = 0, BUY = 1, UPGRADE = 2 }

    public void LogFBBuyGun(string gunName, string buyFrom, string buyBy, int price, bool isTrialGun) =>
        Send(FBEvent.BUY_GUN, new(PlayerValues.NoGun)
        {
            equipment,
            { "GunName", gunName },
            { "IsTrialGun", isTrialGun },
            { "BuyFrom", buyFrom },
            { "BuyBy", buyBy },
            { "Price", price },
        });

    public void LogFBUpgradeGun(string gunName, int upgradePrice, int gunNewLevel) => Send(FBEvent.UPGRADE_GUN, new(PlayerValues.NoGun)
    {
        equipment,
        { "GunName", gunName },
        { "GunLevel", gunNewLevel },
        { "UpgradePrice", upgradePrice },
    });

    public void LogFBSellingSkin(string skinName, int goldToBuy, string place, string skinType) =>
        Send(FBEvent.EVENT_SELLING_SKIN, new(PlayerValues.NoGun)
        {
            equipment,
            { "SkinType", skinType },
            { "SkinName", skinName },
            { "SellingGolds", goldToBuy },
            { "Place", place },
        });

    /// <summary>Reports that the gun on sale was bought.</summary>
    public void LogFBBuyGuntrial(string gunName, int goldPrice, int minuteRemainSaleoff)
    {
        int plausibleAmount = FilterPlausible(goldPrice, MaxSalePrice);
        Send(FBEvent.BUY_GUNTRIAL, new()
        {
            "UserId", "UserRank", "UserValue", "PaidTimes", "UserType", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
            { "GunName", gunName },
            { "SaleoffPrice", plausibleAmount },
            { "InputPrice", goldPrice },
            { "RemainMinuteSaleoff", minuteRemainSaleoff },
        }, plausibleAmount);
    }

    /// <summary>Returns the amount for the statistics: 0 if it is not plausible.</summary>
    static int FilterPlausible(int amount, int max) => amount < 0 || amount > max ? 0 : amount;
}
