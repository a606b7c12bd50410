namespace QProject;

public sealed partial class ConfigManager
{
    ConfigEff? _configEff;

    public ConfigEff configEff => Load(ref _configEff, "Config/Effect/ConfigEff");
}
