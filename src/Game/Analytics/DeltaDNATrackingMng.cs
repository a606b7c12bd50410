using Morvane.Engine;

namespace QProject;

/// <summary>The channel to an A/B-analytics service; none is attached, so nothing leaves the game.</summary>
public sealed partial class DeltaDNATrackingMng : Component
{
    public void Transaction_BuySomethings(DNATransactionBuy action, int userLevel, string itemID,
        List<DNAPackageReward> productsReceived, List<DNAPackageReward> productsSpent, int otherParam) { }

    /// <summary>The player used a control of a screen.</summary>
    public void UiInteraction(int userLevel, string action, string screen, string name, string type) { }
}
