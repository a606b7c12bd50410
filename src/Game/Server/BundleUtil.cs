using Morvane.Engine;

namespace QProject;

/// <summary>The downloaded asset bundles in memory, and what has to be reloaded when they change.</summary>
public static partial class BundleUtil
{
    static readonly PerRun<AssetBundle?> eventBundle = new(() => null);
    static readonly PerRun<AssetBundle?> trialBundle = new(() => null);
    static readonly PerRun<bool> isEventBundleRequested = new(() => false), isTrialBundleRequested = new(() => false);

    /// <summary>Assets of the live event; null until they are downloaded.</summary>
    public static AssetBundle? abBundles { get => eventBundle.Value; set => eventBundle.Value = value; }

    /// <summary>Whether event assets should be loaded from the bundle.</summary>
    public static bool requestLoadFromBundles { get => isEventBundleRequested.Value; set => isEventBundleRequested.Value = value; }

    public static bool IsLoadFromBundle() => requestLoadFromBundles && abBundles != null;

    /// <summary>Assets of the crossbow trial; null until they are downloaded.</summary>
    public static AssetBundle? multiEventBundles { get => trialBundle.Value; set => trialBundle.Value = value; }

    public static bool requestLoadFromMultiEventBundles { get => isTrialBundleRequested.Value; set => isTrialBundleRequested.Value = value; }

    public static bool IsLoadFromMonkeyEventBundle() => requestLoadFromMultiEventBundles && multiEventBundles != null;

    static readonly PerRun<HashSet<string>> listAssetBundleCurrentOnMem = new(() => []);

    /// <summary>Called when the tables of a bundle have been applied.</summary>
    public static void MarkAssetBundleIsLoaded(string assetBundleName) => listAssetBundleCurrentOnMem.Value.Add(assetBundleName);

    public static bool IsAssetBundleLoaded(string assetBundleName) => listAssetBundleCurrentOnMem.Value.Contains(assetBundleName);
}
