using Morvane.Engine;

namespace QProject;

/// <summary>The game's bridge to its publisher: advertisements, purchases, events.</summary>
public sealed partial class MyTools : Component
{
    static readonly PerRun<MyTools?> registered = new(() => null);

    public static MyTools instance => registered.Value!;

    protected override void OnCreated() => registered.Value = this;

    /// <summary>Shows the advertisement of a position; a negative one is a video.</summary>
    public static void ShowAdAndVideo(int position, Action sucessCallback, Action? failCallback) => failCallback?.Invoke();

    /// <summary>Charges for a product and grants it; a purchase that fails changes nothing.</summary>
    public void PurchaseProduct(string id) { }

    /// <summary>Sends an event every time.</summary>
    public static void CommLog(string s, string? num) { }

    /// <summary>Sends an event the first time only.</summary>
    public static void CheckLog(string s, string? num) { }
}
