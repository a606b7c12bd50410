namespace QProject;

/// <summary>Rewards for a total number of spins of the gift machine.</summary>
public sealed partial class ConfigTimingGiftBonusRule : GConfigDataTable<ConfigTGBonusRuleData>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigTGBonusRuleData.numSpin));

    public List<ConfigTGBonusRuleData> GetAllConfig() => records;
}
