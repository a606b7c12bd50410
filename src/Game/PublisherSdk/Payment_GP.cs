using Morvane.Engine;
using QProject;

namespace HXNSDKPAY;

/// <summary>Charges players through the phone's payment service.</summary>
public sealed class Payment_GP
{
    NativeClass? mJava;

    /// <summary>Products that were paid but not granted, because the game closed in between.</summary>
    public List<string> cachedMissorders { get; } = [];

    public void doInit(IEnumerable<string> normalProducts)
    {
        mJava = NativeClass.Find("com.xq.sdk.pay.Payment");
        if (mJava == null)
            return;
        var orderListener = StringCallback.createDontDestoryCallback("RegisterMissOrderListenerInternal", cachedMissorders.Add);
        mJava.Call("registerMissOrderListener", orderListener.Name, StringCallback.METHOD);
        string[] products = [.. normalProducts];
        mJava.Call("initSDK", products, Array.Empty<string>());
        Trace.Event("payment", $"products={products.Length}");
    }

    /// <summary>Requests that the service reports unfinished purchases again, and calls back when that is done.</summary>
    public void Restore(Action whenDone)
    {
        if (mJava == null)
            whenDone();
        else
            mJava.Call("restore", StringCallback.createCallback("Restore", _ => whenDone()).Name, StringCallback.METHOD);
    }

    /// <param name="callback">Receives whether the player has paid. Without a payment service this is always false.</param>
    public void DoCharge(string chargeId, Action<bool>? callback)
    {
        if (mJava == null)
        {
            callback?.Invoke(false);
            return;
        }
        var reply = StringCallback.createCallback("DoCharge", result => callback?.Invoke(result == "1"));
        mJava.Call("buy", chargeId, false, reply.Name, StringCallback.METHOD);
    }
}
