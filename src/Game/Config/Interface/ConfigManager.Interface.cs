using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigLoadingTip? _configLoadingTip;
    ConfigIconOnMapUI? _configIconOnMapUI;
    ConfigDefaultIcon? _configDefaultIcon;
    ConfigTutorial? _configTutorial;
    ConfigTutorial? _configTutorial2;
    ConfigTutorial? _configTutorialSniper;
    ConfigNotification? _configDailyNotification;
    ConfigNotification? _configRecallNotification;
    ConfigLimitAds? _configLimitAds;

    public ConfigLoadingTip configLoadingTip => Load(ref _configLoadingTip, "Config/ConfigLoadingTip");

    public ConfigIconOnMapUI configIconOnMapUI => Load(ref _configIconOnMapUI, "Config/Map/ConfigIconOnMapUI");

    public ConfigDefaultIcon configDefaultIcon => Load(ref _configDefaultIcon, "Config/Map/ConfigDefaultIcon");

    /// <summary>The first tutorial, for new players.</summary>
    public ConfigTutorial configTutorial => Load(ref _configTutorial, "Config/Tutorial/ConfigTutorial");

    /// <summary>The tutorial about inviting friends.</summary>
    public ConfigTutorial configTutorial2 => Load(ref _configTutorial2, "Config/Tutorial/ConfigTutorial2");

    public ConfigTutorial configTutorialSniper => Load(ref _configTutorialSniper, "Config/Tutorial/ConfigTutorialSniper");

    public ConfigNotification configRecallNotification =>
        Load(ref _configRecallNotification, "Config/Notification/RecallNotification");

    [AllowNull]
    public ConfigLimitAds configLimitAds
    {
        get => Load(ref _configLimitAds, "Config/Ads/ConfigLimitAds");
        set => _configLimitAds = value;
    }
}
