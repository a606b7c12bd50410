namespace QProject;

public sealed class ConfigABTestRankSystem : GConfigDataTable<ABTestRankSystemRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<string>(nameof(ABTestRankSystemRecord.Type));

    public ABTestRankSystemRecord? GetABTestRankSystemRecord(string type) =>
        FindRecordByIndex(nameof(ABTestRankSystemRecord.Type), type);
}
