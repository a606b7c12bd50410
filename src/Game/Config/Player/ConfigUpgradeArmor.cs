namespace QProject;

/// <summary>Upgrade levels of armour. Levels past the end of the table are extrapolated without a limit.</summary>
public sealed class ConfigUpgradeArmor : GConfigDataTable<ConfigUpgradeArmorRecord>
{
    readonly Dictionary<int, ConfigUpgradeArmorRecord> dicConfigLoop = [];
    ConfigUpgradeArmorRecord? configLoop;

    protected override void OnDataLoaded()
    {
        configLoop = RemoveFirst(row => row.level == 0);
        RebuildIndexField<int>(nameof(ConfigUpgradeArmorRecord.level));
    }

    public bool ContainsLevel(int level) => true;

    public int GetMaxLevel() => int.MaxValue;

    /// <summary>Returns null only if the table is empty.</summary>
    public ConfigUpgradeArmorRecord? GetConfig(int level)
    {
        if (isEmpty)
            return null;
        if (FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), level) is { } existing)
            return existing;
        if (dicConfigLoop.TryGetValue(level, out var cached))
            return cached;
        if (FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), count) is not { } last)
            return null;
        var row = last.Clone();
        row.level = level;
        row.valueArmor = LoopRow.Extrapolate(last.valueArmor, configLoop?.valueArmor, level - count);
        row.price = LoopRow.Extrapolate(last.price, configLoop?.price, level - count);
        return dicConfigLoop[level] = row;
    }
}
