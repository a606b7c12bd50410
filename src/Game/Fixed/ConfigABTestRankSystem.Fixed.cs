namespace QProject;

public sealed partial class ConfigABTestRankSystem
{
    public ABTestRankSystemRecord? GetABTestRankSystemRecord(string type) =>
        FindRecordByIndex(nameof(ABTestRankSystemRecord.Type), type);
}
