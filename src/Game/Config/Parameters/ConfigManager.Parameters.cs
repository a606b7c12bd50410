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

    // There is no file for this table yet. To use it, add a path.

    public ConfigGiftRouteReward? configGiftRouteReward => null;
}
