namespace QProject;

// Packs on offer, and what their buyers do later.
public sealed partial class TrackingManager
{
    /// <summary>The preference that marks who has bought a starter pack.</summary>
    public const string USER_BUY_SPECIAL_PACK = "BuyTrackingPack";

    public enum UserAction { SPENT_GOLD = 0, REAL_PURCHASE = 1 }

    public void ShowPromoPack(int promoID) { }

    /// <param name="price">US cents.</param>
    public void LogFBTrackingBuyPromoPack(string promoType, string promoPack, int price, string remainTime) { }

    /// <summary>Follows who has bought a starter pack; says nothing of others.</summary>
    public void LogFBTrackingUserBuySpecialStarter(UserAction action, string spentGoldGroup, string spentGoldName, string spentGoldValue,
        string purchaseCode, int purchaseValue) { }

    public void LogFBTrackingUserBuyStarter1USD(Dictionary<string, object?> parameters) { }

    public void LogFBTrackingUserBuyStarter5USD(Dictionary<string, object?> parameters) { }

    public void LogFBCreateRoleABTestingPromoPack(string function, string abType) { }
}
