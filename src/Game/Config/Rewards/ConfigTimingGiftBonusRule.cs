namespace QProject;

public sealed class ConfigTimingGiftBonusRule : GConfigDataTable<ConfigTGBonusRuleData>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGBonusRuleData.numSpin));

    public ConfigTGBonusRuleData? GetConfigByID(int numSpin) => FindRecordByIndex(nameof(ConfigTGBonusRuleData.numSpin), numSpin);

    public List<ConfigTGBonusRuleData> GetAllConfig() => records;
}
