namespace QProject;

/// <summary>Packs that are offered at a rank.</summary>
public sealed partial class ConfigTriggerRank : GConfigDataTable<TriggerRankRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(TriggerRankRecord.index));
}
