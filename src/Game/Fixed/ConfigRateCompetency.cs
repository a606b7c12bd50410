namespace QProject;

public sealed class ConfigRateCompetency : GConfigDataTable<RateCompetency>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RateCompetency.modeId));

    public RateCompetency? GetRateCompetency(int modeId) => FindRecordByIndex(nameof(RateCompetency.modeId), modeId);
}
