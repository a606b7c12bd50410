using Morvane.Engine;

namespace QProject;

// Offered packs, and what their buyers do later.
public sealed partial class TrackingManager
{
    /// <summary>
    /// Key of the preference that is set when the player buys a starter pack. Its value is the price in dollars.
    /// </summary>
    public const string USER_BUY_SPECIAL_PACK = "BuyTrackingPack";

    public enum UserAction { SPENT_GOLD = 0, REAL_PURCHASE = 1 }

    public void ShowPromoPack(int promoID) => Send(FBEvent.SHOW_PROMOPACK, new() { { "PromoID", promoID } });

    /// <param name="price">US cents.</param>
    public void LogFBTrackingBuyPromoPack(string promoType, string promoPack, int price, string remainTime) => Send(FBEvent.BUY_PROMO_PACK, new()
    {
        "UserLevel", "UserValue", "PaidTimes", "ABType", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
        { "PromoType", promoType },
        { "PromoPack", promoPack },
        { "Price", price },
        { "RemainTime", remainTime },
    }, price);

    /// <summary>Reports what players do after buying a starter pack. Others are ignored.</summary>
    public void LogFBTrackingUserBuySpecialStarter(UserAction action, string spentGoldGroup, string spentGoldName, string spentGoldValue,
        string purchaseCode, int purchaseValue)
    {
        if (!Preferences.Has(USER_BUY_SPECIAL_PACK))
            return;
        ReportValues values = new()
        {
            "UserLevel", "ABType", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion",
            { "UserAction", action.ToString() },
            { "SpentGoldGroup", spentGoldGroup },
            { "SpentGoldName", spentGoldName },
            { "SpentGoldValue", spentGoldValue },
            { "PurchaseCode", purchaseCode },
            { "PurcahseValue", purchaseValue },
        };
        if (Preferences.GetInt(USER_BUY_SPECIAL_PACK) == 1)
            LogFBTrackingUserBuyStarter1USD(values);
        else
            LogFBTrackingUserBuyStarter5USD(values);
    }

    public void LogFBTrackingUserBuyStarter1USD(ReportValues parameters) => Send(FBEvent.USER_BUY_STARTER_1_USD, parameters);

    public void LogFBTrackingUserBuyStarter5USD(ReportValues parameters) => Send(FBEvent.USER_BUY_STARTER_5_USD, parameters);

    /// <summary>Reports that the player was assigned to a group of an A/B test.</summary>
    public void LogFBCreateRoleABTestingPromoPack(string function, string abType) => Send(FBEvent.CREATE_ROLE_ABTESTING_PROMOPACK, new()
    {
        { "UserId", Record.udid },
        { "Function", function },
        { "ABType", abType },
        "UserVersion",
    });
}
