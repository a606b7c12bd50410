namespace QProject;

/// <summary>The badges of the ranks.</summary>
public sealed class ConfigRankIcon : GConfigDataTable<RankIconConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(RankIconConfig.ID));

    /// <summary>Returns the badge of a rank. Ranks past the end of the table have the last badge.</summary>
    public RankIconConfig? GetConfigByLevel(byte id) =>
        FindRecordByIndex(nameof(RankIconConfig.ID), id) ?? FindRecordByIndex(nameof(RankIconConfig.ID), (byte)count);
}
