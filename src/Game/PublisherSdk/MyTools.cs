using LAdModule;
using Morvane.Engine;

namespace QProject;

/// <summary>The connection to the publisher: purchases, videos, and the publisher's analytics.</summary>
public sealed partial class MyTools : ManualSingletonMono<MyTools>
{
    const string RemoveAdsProduct = "r.undead.permanentpack.removeads", RemovedAdsKey = "NoAD";

    /// <summary>The products for which the payment service is initialised.</summary>
    public static IEnumerable<string> PayId =>
        Tables.configProduct.Where(product => product.order > 0).OrderBy(product => product.order).Select(product => product.id);

    protected override void OnFirstFrame()
    {
        LAdsAPI.InitSDK();
        Payment.Init(PayId);
    }

    /// <summary>
    /// Grants purchases that were paid when the game closed, once the player is back on the map. One at a time,
    /// because each shows its own thank-you message.
    /// </summary>
    protected override void OnFrame()
    {
        if (Payment.Impl.cachedMissorders is [var product, ..] missed && Game is { gameCurState: GameState.GAME_STATE_MAP, isDataLoadOK: true }
            && BackHWMine.lastBackActive == null)
        {
            missed.RemoveAt(0);
            Grant(product);
        }
    }

    /// <summary>Starts the payment for a product, and grants the product when it is paid.</summary>
    public static void PurchaseProduct(string id) => Payment.DoCharge(id, isPaid =>
    {
        if (isPaid)
            Grant(id);
        else
            PaymentController.OnPurchaseFailed(id);
        PaymentController.instance.EndPaymentTracking(isPaid);
    });

    static void Grant(string id)
    {
        if (id == RemoveAdsProduct)
            Preferences.SetInt(RemovedAdsKey, 1);
        PaymentController.instance.ApplyPurchaseItemText(id);
        CommLog($"{id}_success", "");
    }

    /// <summary>Whether the player has paid to skip videos, and gets their rewards immediately.</summary>
    public static bool HasRemovedAds => Preferences.Has(RemovedAdsKey);

    /// <summary>Shows a video, or pays its reward immediately if the player can skip it.</summary>
    public static void ShowAdAndVideo(int position, Action sucessCallback, Action? failCallback)
    {
        if (!HasRemovedAds)
        {
            LAdsAPI.ShowAd(position, isWatched => (isWatched ? sucessCallback : failCallback)?.Invoke());
            return;
        }
        AdHelper.AddAdPlayedTimesToDayAtPosition(position);
        sucessCallback();
    }

    /// <summary>Sends an event every time.</summary>
    public static void CommLog(string s, string? num)
    {
        XQAPI.SendFirsebaseEvent(s, num);
        XQAPI.sendFBEvent(s);
    }

    /// <summary>Sends an event the first time only.</summary>
    public static void CheckLog(string s, string? num)
    {
        if (Preferences.Has(s + num))
            return;
        CommLog(s, num);
        Preferences.SetInt(s + num, 1);
    }
}
