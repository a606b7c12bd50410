using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigResourceString? _configResourceString;
    ConfigResourceString? _configResourceString_CDN;
    ConfigLocalizeStatic? _configLocalizeStatic;

    public ConfigResourceString configResourceString => Load(ref _configResourceString, "Config/ConfigResourceString");

    /// <summary>Texts of live events. They are used only if the other tables do not have a text.</summary>
    [AllowNull]
    public ConfigResourceString configResourceString_CDN
    {
        get => Load(ref _configResourceString_CDN, "DataEvents/ConfigResourceString_CDN");
        set => _configResourceString_CDN = value;
    }

    public ConfigLocalizeStatic configLocalizeStatic =>
        Load(ref _configLocalizeStatic, "Config/LocalizeStaticText/ConfigLocalizeStatic");
}
