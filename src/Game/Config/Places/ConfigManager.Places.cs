using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigPosition? _configPosition;
    ConfigPlayerPosition? _configPlayerPos;
    ConfigEnvironmentPosition? _configEnvironmentPosition;
    ConfigSceneRotate? _configSceneRotate;
    ConfigSwitchDirection? _configSwitchDirection;
    ConfigDecor? _configDecor;

    public ConfigPosition configPosition => Load(ref _configPosition, "Config/Map/ConfigPosition");

    public ConfigPlayerPosition configPlayerPos => Load(ref _configPlayerPos, "Config/Map/ConfigPlayerPosition");

    public ConfigEnvironmentPosition configEnvironmentPosition =>
        Load(ref _configEnvironmentPosition, "Config/Map/ConfigEnvironmentPosition");

    /// <summary>Decorations of the battle scenes during an event.</summary>
    [AllowNull]
    public ConfigDecor configDecor
    {
        get => Load(ref _configDecor, "DataEvents/MapDecor/ConfigDecor");
        set => _configDecor = value;
    }
}
