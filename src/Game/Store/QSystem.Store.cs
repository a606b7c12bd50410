using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly PerRun<RecommendSytem> recommendSystem = new(() => RecommendSytem.TYPE1);
    static readonly PerRun<bool> newPacks = new(() => true);

    public ePaymentStore paymentStore;

    /// <summary>The server lists this account as one for tests.</summary>
    public bool isAccountAllowCheat;

    /// <summary>The server's special offer that is shown next, of each form; -1 until one was.</summary>
    [Runtime] public int specialOfferCurrentId = -1, specialOfferForm2CurrentId = -1;

    /// <summary>The player has not looked at the store's packs yet.</summary>
    public static bool showNotiForPromoPack { get => newPacks.Value; set => newPacks.Value = value; }

    public bool isPaidUser() => userData.purchasedMoney > 0 || purchasedCount > 0;

    /// <summary>What comes on top of the player's first purchase; null while nobody has promised anything.</summary>
    [Runtime] public PromoPack? firstPurchasePack;

    public static RecommendSytem recommendSystemType { get => recommendSystem.Value; set => recommendSystem.Value = value; }
}
