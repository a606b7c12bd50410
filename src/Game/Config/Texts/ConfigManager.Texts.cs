using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigResourceString? _configResourceString;
    ConfigResourceString? _configResourceString_CDN;
    ConfigLocalizeStatic? _configLocalizeStatic;

    public ConfigResourceString configResourceString => Load(ref _configResourceString, "Config/ConfigResourceString");

    /// <summary>Texts that came with an event; they only fill gaps of the others.</summary>
    [AllowNull]
    public ConfigResourceString configResourceString_CDN
    {
        get => Load(ref _configResourceString_CDN, "DataEvents/ConfigResourceString_CDN");
        set => _configResourceString_CDN = value;
    }

    public ConfigLocalizeStatic configLocalizeStatic =>
        Load(ref _configLocalizeStatic, "Config/LocalizeStaticText/ConfigLocalizeStatic");
}
