namespace QProject;

public sealed partial class ConfigABTestRankSystem : GConfigDataTable<ABTestRankSystemRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ABTestRankSystemRecord.Type));
}
