namespace QProject;

public sealed partial class ConfigTimingGiftBonusRule
{
    public ConfigTGBonusRuleData? GetConfigByID(int numSpin) => FindRecordByIndex(nameof(ConfigTGBonusRuleData.numSpin), numSpin);
}
