namespace QProject;

public sealed partial class ConfigTimingGiftBonusRule : GConfigDataTable<ConfigTGBonusRuleData>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGBonusRuleData.numSpin));

    public List<ConfigTGBonusRuleData> GetAllConfig() => records;
}
