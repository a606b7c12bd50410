using Morvane.Engine;

namespace QProject;

// Products that the live events sell besides those of the store.
public static partial class EventStatics
{
    sealed class ProductLists
    {
        public List<EventBundleIAPInfo> Event = [], Trial = [], Static = [];
        public List<EventBundleIAPInfoLite> Dynamic = [];
        public string TokenName = "Memorial Day Coin", FarmGun = "XM1014", PayGun = "Sound Breaker";
        public int FarmSkin = 4, PaySkin = 3;
    }

    static readonly PerRun<ProductLists> products = new(() => new ProductLists());

    public static List<EventBundleIAPInfo> iapInfos { get => products.Value.Event; set => products.Value.Event = value; }

    public static List<EventBundleIAPInfo> monkeyEvtIapInfos { get => products.Value.Trial; set => products.Value.Trial = value; }

    public static List<EventBundleIAPInfo> staticSellingIapInfos { get => products.Value.Static; set => products.Value.Static = value; }

    public static List<EventBundleIAPInfoLite> dynamicIapInfos { get => products.Value.Dynamic; set => products.Value.Dynamic = value; }

    public static string eventTokenName { get => products.Value.TokenName; set => products.Value.TokenName = value; }

    /// <summary>Picture name of the gun whose skin can be earned in the event.</summary>
    public static string eventFarmGun { get => products.Value.FarmGun; set => products.Value.FarmGun = value; }

    /// <summary>Number of the skin that can be earned in the event.</summary>
    public static int eventFarmSkinId { get => products.Value.FarmSkin; set => products.Value.FarmSkin = value; }

    /// <summary>Picture name of the gun whose skin is sold in the event.</summary>
    public static string eventPayGun { get => products.Value.PayGun; set => products.Value.PayGun = value; }

    /// <summary>Number of the skin that is sold in the event.</summary>
    public static int eventPaySkinId { get => products.Value.PaySkin; set => products.Value.PaySkin = value; }

    public static EventBundleIAPInfo? GetIAPProduct(string productId) =>
        iapInfos.Concat(monkeyEvtIapInfos).Concat(staticSellingIapInfos).FirstOrDefault(product => product.iap == productId);

    public static EventBundleIAPInfoLite? GetIAPDynamicProduct(string productId) => dynamicIapInfos.Find(product => product.iap == productId);
}
