using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigWeaponSkin? _configItemSkin;
    ConfigWeaponSkinConvert? _configItemSkinConvert;
    ConfigSkinForSale? _configskinforsale;
    ConfigHandSkin? _configHandSkin;
    ConfigSkinMaterial? _configSkinMaterial;

    [AllowNull]
    public ConfigWeaponSkin configItemSkin
    {
        get => Load(ref _configItemSkin, "DataEvents/ConfigWeaponSkin");
        set => _configItemSkin = value;
    }

    [AllowNull]
    public ConfigWeaponSkinConvert configItemSkinConvert
    {
        get => Load(ref _configItemSkinConvert, "DataEvents/ConfigWeaponSkinConvert");
        set => _configItemSkinConvert = value;
    }

    public ConfigSkinForSale configSkinForSale => Load(ref _configskinforsale, "DataEvents/ConfigSkinForSale");

    /// <summary>What the skins look like.</summary>
    public ConfigSkinMaterial configSkinMaterial => Load(ref _configSkinMaterial, "Guns/skins");

    /// <summary>The gloves.</summary>
    [AllowNull]
    public ConfigHandSkin configHandSkin
    {
        get => Load(ref _configHandSkin, "DataEvents/ConfigHandSkin");
        set => _configHandSkin = value;
    }
}
