namespace QProject;

public sealed partial class DeltaDNATrackingMng
{
    public void Transaction_SellSomethings(int userLevel, string productID, List<DNAPackageReward> productsReceived,
        List<DNAPackageReward> productsSpent)
    { }

    public void Transaction_StartIAPMonitor(string pId, string pReceipt) { }

    public void Transaction_DoPurchaseGoogle(int userLevel, string productID, string transactionID, string transactionName,
        string transactionReceipt, string transactionReceiptSignature, List<DNAPackageReward> productsReceived,
        List<DNAPackageReward> productsSpent)
    { }

    public void Transaction_DoPurchaseApple(int userLevel, string productID, string transactionID, string transactionName,
        string transactionReceipt, string transactionReceiptSignature, List<DNAPackageReward> productsReceived,
        List<DNAPackageReward> productsSpent)
    { }

    public void Transaction_DoPurchaseAmazon(string amazonPurchaseToken, string amazonUserID, int userLevel, string productID,
        string transactionID, string transactionName, string transactionReceipt, string transactionReceiptSignature,
        List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent)
    { }

    public void Transaction(string amazonPurchaseToken, string amazonUserID, int userLevel, string productID, string transactionID,
        string transactionName, string transactionReceipt, string transactionReceiptSignature, DNATransactionServer transactionServer,
        DNATransactionType transactionType, List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent,
        bool requestValidatePurchase, string transactionNote, string achievementId, string achievementType)
    { }

    public void SpecialOfferSummary(DNASpecialOfferEventType evtType, string offerId, string offerName, string offerUserRank,
        string userLevel)
    { }

    public void Init(string? ddsdk_user_id) { }

    public void RecordEvent(string eventName, Dictionary<string, object?> paramaters) { }

    public bool canPushLogPerDay(string log, int maxPerDay) => false;

    public void EnterGame(DNAStatusSaveLoadWhenEntered loadStatus, int userLevel, int xp, int gameMoney, int tapjoyMoney, int payMoney,
        int grenadesCount, int aidKitCount, int crtLevelBossMission, int crtIdxMission)
    { }

    public void LevelUp(int userLevel, List<DNAPackageReward> rewards) { }

    public void SocialConnect(string connectedUserID, string socialAlias, string socialPlatform, DNASocialAction socialAction,
        DNASocialActionReason socialActionReason)
    { }

    public void PowerupUsed(DNAPowerupName name, int numRequired, int numRemain, int userLevel) { }
}
