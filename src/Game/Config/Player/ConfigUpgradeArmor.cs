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
        if (FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), level) is { } written)
            return written;
        if (dicConfigLoop.TryGetValue(level, out var known))
            return known;
        if (FindRecordByIndex(nameof(ConfigUpgradeArmorRecord.level), count) is not { } last)
            return null;
        var row = last.Clone();
        row.level = level;
        row.valueArmor = LoopRow.Continue(last.valueArmor, configLoop?.valueArmor, level - count);
        row.price = LoopRow.Continue(last.price, configLoop?.price, level - count);
        return dicConfigLoop[level] = row;
    }
}
