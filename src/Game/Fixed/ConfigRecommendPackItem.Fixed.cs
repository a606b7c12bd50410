namespace QProject;

public sealed partial class ConfigRecommendPackItem
{
    public RecommendPackItemRecord? GetConfigByIndex(byte index) =>
        FindRecordByIndex(nameof(RecommendPackItemRecord.index), index);
}
