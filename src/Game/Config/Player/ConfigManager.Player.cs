namespace QProject;

public sealed partial class ConfigManager
{
    ConfigPlayerArmor? _configPlayerArmor;
    ConfigUpgradeArmor? _configUpgradeArmor;
    ConfigSkillSpAb? _configSkillSpAb;
    ConfigSkillSpAbEff? _configSkillSpAbEff;
    ConfigLevelUp? _configLevelUp;
    ConfigMoneyHeadShot? _configMoneyHeadShot;

    public ConfigPlayerArmor configPlayerArmor => Load(ref _configPlayerArmor, "Config/AllItem/ConfigPlayerArmor");

    public ConfigUpgradeArmor configUpgradeArmor => Load(ref _configUpgradeArmor, "Config/AllItem/ConfigUpgradeArmor");

    public ConfigSkillSpAb configSkillSpAb => Load(ref _configSkillSpAb, "Config/ConfigSkillSpAb");

    public ConfigSkillSpAbEff configSkillSpAbEff => Load(ref _configSkillSpAbEff, "Config/ConfigSkillSpAbEff");

    /// <summary>Rewards for each rank.</summary>
    public ConfigLevelUp configLevelUp => Load(ref _configLevelUp, "Config/ConfigLevelUp");

    public ConfigMoneyHeadShot configMoneyHeadShot => Load(ref _configMoneyHeadShot, "Config/ConfigMoneyHeadShot");
}
