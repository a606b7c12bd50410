using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly PerRun<RecommendSytem> recommendSystem = new(() => RecommendSytem.TYPE1);

    public ePaymentStore paymentStore;

    /// <summary>The server lists this account as one for tests.</summary>
    public bool isAccountAllowCheat;

    public static RecommendSytem recommendSystemType
    {
        get => recommendSystem.Value;
        set => recommendSystem.Value = value;
    }
}
