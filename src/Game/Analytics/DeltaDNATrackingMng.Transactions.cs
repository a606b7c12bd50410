namespace QProject;

// What was paid, and what was given for it.
public sealed partial class DeltaDNATrackingMng
{
    public void Transaction_BuySomethings(DNATransactionBuy action, int userLevel, string itemID,
        List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent, int otherParam) { }

    public void Transaction_SellSomethings(int userLevel, string productID, List<DNAPackageReward> productsReceived,
        List<DNAPackageReward> productsSpent) { }

    public void Transaction_StartIAPMonitor(string pId, string pReceipt) { }

    public void Transaction_EndIAPMonitor(List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent) { }

    public void Transaction_DoPurchaseGoogle(int userLevel, string productID, string transactionID, string transactionName,
        string transactionReceipt, string transactionReceiptSignature, List<DNAPackageReward> productsReceived,
        List<DNAPackageReward> productsSpent) { }

    public void Transaction_DoPurchaseApple(int userLevel, string productID, string transactionID, string transactionName,
        string transactionReceipt, string transactionReceiptSignature, List<DNAPackageReward> productsReceived,
        List<DNAPackageReward> productsSpent) { }

    public void Transaction_DoPurchaseAmazon(string amazonPurchaseToken, string amazonUserID, int userLevel, string productID,
        string transactionID, string transactionName, string transactionReceipt, string transactionReceiptSignature,
        List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent) { }

    public void Transaction(string amazonPurchaseToken, string amazonUserID, int userLevel, string productID, string transactionID,
        string transactionName, string transactionReceipt, string transactionReceiptSignature, DNATransactionServer transactionServer,
        DNATransactionType transactionType, List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent,
        bool requestValidatePurchase, string transactionNote, string achievementId, string achievementType) { }

    public void SpecialOfferSummary(DNASpecialOfferEventType evtType, string offerId, string offerName, string offerUserRank,
        string userLevel) { }
}
