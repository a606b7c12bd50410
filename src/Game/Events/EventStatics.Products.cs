using Morvane.Engine;

namespace QProject;

// What the live events sell besides the store's own products.
public static partial class EventStatics
{
    sealed class ProductLists
    {
        public List<EventBundleIAPInfo> Event = [], Trial = [], Always = [];
        public List<EventBundleIAPInfoLite> Dynamic = [];
    }

    static readonly PerRun<ProductLists> products = new(() => new ProductLists());

    public static List<EventBundleIAPInfo> iapInfos { get => products.Value.Event; set => products.Value.Event = value; }

    public static List<EventBundleIAPInfo> monkeyEvtIapInfos { get => products.Value.Trial; set => products.Value.Trial = value; }

    public static List<EventBundleIAPInfo> staticSellingIapInfos { get => products.Value.Always; set => products.Value.Always = value; }

    public static List<EventBundleIAPInfoLite> dynamicIapInfos { get => products.Value.Dynamic; set => products.Value.Dynamic = value; }

    public static EventBundleIAPInfo? GetIAPProduct(string productId) =>
        iapInfos.Concat(monkeyEvtIapInfos).Concat(staticSellingIapInfos).FirstOrDefault(product => product.iap == productId);

    public static EventBundleIAPInfoLite? GetIAPDynamicProduct(string productId) => dynamicIapInfos.Find(product => product.iap == productId);
}
