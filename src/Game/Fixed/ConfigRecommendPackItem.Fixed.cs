namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ConfigRecommendPackItem
{
    public RecommendPackItemRecord? GetConfigByIndex(byte index) =>
        FindRecordByIndex(nameof(RecommendPackItemRecord.index), index);
}
