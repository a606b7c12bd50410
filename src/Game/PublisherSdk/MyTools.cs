using LAdModule;
using Morvane.Engine;

namespace QProject;

/// <summary>The game's bridge to its publisher: purchases, videos, and the publisher's own analytics.</summary>
public sealed partial class MyTools : Component
{
    const string WithoutAds = "r.undead.permanentpack.removeads", NoAds = "NoAD";

    /// <summary>The products with which the payment service starts.</summary>
    public static IEnumerable<string> PayId =>
        Tables.configProduct.Where(product => product.order > 0).OrderBy(product => product.order).Select(product => product.id);

    protected override void OnFirstFrame()
    {
        LAdsAPI.InitSDK();
        Payment.Init(PayId);
    }

    /// <summary>What was paid when the game ended is given once the player is back on the map, one after the other: each has its thanks.</summary>
    protected override void OnFrame()
    {
        if (Payment.Impl.cachedMissorders is [var product, ..] missed && Game is { gameCurState: GameState.GAME_STATE_MAP, isDataLoadOK: true }
            && BackHWMine.lastBackActive == null)
        {
            missed.RemoveAt(0);
            Grant(product);
        }
    }

    /// <summary>Lets the player pay for a product, and grants it then. Without a payment there is nothing to grant.</summary>
    public static void PurchaseProduct(string id) => Payment.DoCharge(id, isPaid =>
    {
        if (isPaid)
            Grant(id);
        else
            PaymentController.OnPurchaseFailed(id);
    });

    static void Grant(string id)
    {
        if (id == WithoutAds)
            Preferences.SetInt(NoAds, 1);
        PaymentController.instance.ApplyPurchaseItemText(id);
        CommLog($"{id}_success", "");
    }

    /// <summary>Whoever has paid to see no videos gets what they would have paid for at once.</summary>
    public static bool IsFreeOfVideos => Preferences.Has(NoAds);

    /// <summary>Shows a video, unless the player needs to see none.</summary>
    public static void ShowAdAndVideo(int position, Action sucessCallback, Action? failCallback)
    {
        if (!IsFreeOfVideos)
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
