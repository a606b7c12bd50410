namespace QProject;

// Purchases: what was paid, and what was received.
public sealed partial class DeltaDNATrackingMng
{
    public void Transaction_BuySomethings(DNATransactionBuy action, int userLevel, string itemID,
        List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent, int otherParam)
    { }

    public void Transaction_EndIAPMonitor(List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent) { }
}
