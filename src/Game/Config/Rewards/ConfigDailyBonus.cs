namespace QProject;

/// <summary>The daily gifts, by the number of days in a row.</summary>
public sealed class ConfigDailyBonus : GConfigDataTable<DailyBonusConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(DailyBonusConfig.day));

    public DailyBonusConfig? GetConfigByDay(byte day) => FindRecordByIndex(nameof(DailyBonusConfig.day), day);
}
