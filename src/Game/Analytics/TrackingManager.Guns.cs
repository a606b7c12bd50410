namespace QProject;

// Guns and their skins.
public sealed partial class TrackingManager
{
    const int DearestSale = 6000;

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
        int counted = Plausible(goldPrice, DearestSale);
        Send(FBEvent.BUY_GUNTRIAL, new()
        {
            "UserId", "UserRank", "UserValue", "PaidTimes", "UserType", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
            { "GunName", gunName },
            { "SaleoffPrice", counted },
            { "InputPrice", goldPrice },
            { "RemainMinuteSaleoff", minuteRemainSaleoff },
        }, counted);
    }

    /// <summary>Returns the amount for the statistics: 0 if it is not plausible.</summary>
    static int Plausible(int amount, int most) => amount < 0 || amount > most ? 0 : amount;
}
