namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigABTestRankSystem
{
    public ABTestRankSystemRecord? GetABTestRankSystemRecord(string type) =>
        FindRecordByIndex(nameof(ABTestRankSystemRecord.Type), type);
}
