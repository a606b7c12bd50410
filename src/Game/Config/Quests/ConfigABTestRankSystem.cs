namespace QProject;

/// <summary>The ranks that unlock parts of the game.</summary>
public sealed partial class ConfigABTestRankSystem : GConfigDataTable<ABTestRankSystemRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ABTestRankSystemRecord.Type));
}
