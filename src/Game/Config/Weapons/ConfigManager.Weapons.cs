namespace QProject;

public sealed partial class ConfigManager
{
    ConfigWeapon? _configItem;
    ConfigWeaponSniper? _configItemSniper;
    ConfigWeaponAnim? _configWeaponAnim;
    ConfigUpgradeWeapon? _configUpgradeItem;
    ConfigUpgradeWeaponLoopInfi? _configUpgradeWeaponLoopInfi;
    ConfigWeaponUpgradeEffect? _configItemUpgradeEffect;

    /// <summary>The guns.</summary>
    public ConfigWeapon configItem => Load(ref _configItem, "Config/AllItem/ConfigWeapon_4.15");

    public ConfigWeaponAnim configWeaponAnim => Load(ref _configWeaponAnim, "Config/AllItem/ConfigWeaponAnimation");

    /// <summary>Upgrade levels of the guns.</summary>
    public ConfigUpgradeWeapon configUpgradeItem => Load(ref _configUpgradeItem, "Config/AllItem/ConfigUpgradeWeapon");

    public ConfigUpgradeWeaponLoopInfi configUpgradeWeaponLoopInfi =>
        Load(ref _configUpgradeWeaponLoopInfi, "Config/AllItem/ConfigUpgradeWeaponLoopInfi");

    public ConfigWeaponUpgradeEffect configItemUpgradeEffect =>
        Load(ref _configItemUpgradeEffect, "Config/AllItem/ConfigWeaponUpgradeEffect");
}
