namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigTimingGiftBonusRule
{
    public ConfigTGBonusRuleData? GetConfigByID(int numSpin) => FindRecordByIndex(nameof(ConfigTGBonusRuleData.numSpin), numSpin);
}
