using Morvane.Engine;

namespace QProject;

// State of the store and its offers in the current run, which is not saved.
public sealed partial class QSystem
{
    static readonly PerRun<RecommendSytem> recommendSystem = new(() => RecommendSytem.TYPE1);
    static readonly PerRun<bool> hasNewPacks = new(() => true);

    public ePaymentStore paymentStore;

    /// <summary>Whether the server lists this account as a test account.</summary>
    public bool isAccountAllowCheat;

    /// <summary>Index of the special offer to show next, for each form; below 0 for the first one.</summary>
    [Runtime] public int specialOfferCurrentId = -1, specialOfferForm2CurrentId = -1;

    /// <summary>Whether the player has not looked at the store's packs yet.</summary>
    public static bool showNotiForPromoPack { get => hasNewPacks.Value; set => hasNewPacks.Value = value; }

    public bool isPaidUser() => userData.purchasedMoney > 0 || purchasedCount > 0;

    /// <summary>The bonus of the player's first purchase; null if none was promised.</summary>
    [Runtime] public PromoPack? firstPurchasePack;

    public static RecommendSytem recommendSystemType { get => recommendSystem.Value; set => recommendSystem.Value = value; }
}
