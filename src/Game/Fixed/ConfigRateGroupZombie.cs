namespace QProject;

public sealed class ConfigRateGroupZombie : GConfigDataTable<RateGroupZombie>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RateGroupZombie.modeId));

    public RateGroupZombie? GetRateGroupZombie(int modeId) => FindRecordByIndex(nameof(RateGroupZombie.modeId), modeId);
}
