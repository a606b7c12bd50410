namespace QProject;

public sealed partial class ConfigTriggerRank : GConfigDataTable<TriggerRankRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerRankRecord.index));
}
