using HXNSDKPAY;
using Morvane.Engine;

namespace QProject;

/// <summary>The one way to real money.</summary>
public static class Payment
{
    static readonly PerRun<Payment_GP> service = new(() => new Payment_GP());

    public static Payment_GP Impl => service.Value;

    public static void Init(IEnumerable<string> products) => Impl.doInit(products);

    public static void Restore(Action whenDone) => Impl.Restore(whenDone);

    public static void DoCharge(string productId, Action<bool>? callback) => Impl.DoCharge(productId, callback);
}
