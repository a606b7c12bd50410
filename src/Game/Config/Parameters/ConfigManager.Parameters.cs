namespace QProject;

public sealed partial class ConfigManager
{
    ConfigKey? _configTapjoyKey;

    public ConfigKey configTapjoyKey
    {
        get
        {
            if (_configTapjoyKey == null)
            {
                Load(ref _configTapjoyKey, "Config/TapjoyKey");
                TapjoyKey.LoadParam();
            }
            return _configTapjoyKey!;
        }
    }

    // No file holds these yet: whoever has a use for one gives it a path.

    public ConfigGiftRouteReward? configGiftRouteReward => null;
}
