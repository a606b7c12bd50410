namespace QProject;

public sealed class ConfigRankIcon : GConfigDataTable<RankIconConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RankIconConfig.ID));

    /// <summary>Ranks past the last badge wear that one.</summary>
    public RankIconConfig? GetConfigByLevel(byte id) =>
        FindRecordByIndex(nameof(RankIconConfig.ID), id) ?? FindRecordByIndex(nameof(RankIconConfig.ID), (byte)count);
}
