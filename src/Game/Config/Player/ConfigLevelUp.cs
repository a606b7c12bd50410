namespace QProject;

/// <summary>Rewards for each rank. Ranks past the end of the table are extrapolated without a limit.</summary>
public sealed class ConfigLevelUp : GConfigDataTable<LevelUpConfig>
{
    readonly Dictionary<byte, LevelUpConfig> dicConfigLoop = [];
    LevelUpConfig? configLoop;

    public byte maxLevelConfig { get; private set; }

    protected override void OnDataLoaded()
    {
        configLoop = RemoveFirst(row => row.level == 0);
        RebuildIndexField<byte>(nameof(LevelUpConfig.level));
        maxLevelConfig = (byte)count;
    }

    /// <summary>Returns null only if the table is empty.</summary>
    public LevelUpConfig? GetConfigByLevel(int rank)
    {
        byte level = (byte)Math.Min(rank, byte.MaxValue);
        if (isEmpty)
            return null;
        if (FindRecordByIndex(nameof(LevelUpConfig.level), level) is { } existing)
            return existing;
        if (dicConfigLoop.TryGetValue(level, out var cached))
            return cached;
        if (FindRecordByIndex(nameof(LevelUpConfig.level), maxLevelConfig) is not { } last)
            return null;
        var row = last.Clone();
        row.level = level;
        row.gameMoney = LoopRow.Extrapolate(last.gameMoney, configLoop?.gameMoney, level - maxLevelConfig);
        return dicConfigLoop[level] = row;
    }

    /// <summary>Returns the name of a rank. Ranks past the end of the table have the last name and a number.</summary>
    public string GetName(int rank) => GetConfigByLevel(rank) is { } row
        ? QUtil.GetString(row.idNameRank) + (rank > maxLevelConfig ? $" {SavedText.Format(rank - maxLevelConfig)}" : "")
        : "";
}
