using HXNSDKPAY;
using Morvane.Engine;

namespace QProject;

/// <summary>All payments with real money use this class.</summary>
public static class Payment
{
    static readonly PerRun<Payment_GP> service = new(() => new Payment_GP());

    public static Payment_GP Impl => service.Value;

    public static void Init(IEnumerable<string> products) => Impl.doInit(products);

    public static void Restore(Action whenDone) => Impl.Restore(whenDone);

    public static void DoCharge(string productId, Action<bool>? callback) => Impl.DoCharge(productId, callback);
}
