namespace QProject;

/// <summary>
/// Upgrade levels of all guns. Levels past the end of the table are extrapolated with the steps in the gun's loop row.
/// </summary>
public sealed class ConfigUpgradeWeapon() : GConfigDataTable<UpgradeWeaponRecord>("ConfigUpgradeItem")
{
    /// <summary>Rows by gun and level, including extrapolated ones.</summary>
    readonly Dictionary<int, Dictionary<int, UpgradeWeaponRecord>> dicIDItemLevelConfig = [];
    readonly Dictionary<int, int> maxLevelById = [];

    /// <summary>Returns null for an unknown gun, and past the end of the table if the gun has no loop row.</summary>
    public UpgradeWeaponRecord? GetConfigByIdLevel(int idItem, int level)
    {
        if (idItem <= 0)
            return null;
        if (!dicIDItemLevelConfig.TryGetValue(idItem, out var levels))
        {
            dicIDItemLevelConfig[idItem] = levels = [];
            foreach (var row in records)
                if (row.idItem == idItem)
                    levels[row.level] = row;
        }
        if (levels.TryGetValue(level, out var existing))
            return existing;
        if (levels.Count == 0 || Tables.configUpgradeWeaponLoopInfi.GetConfigByID((byte)idItem) is not { } step)
            return null;
        int last = GetMaxLevelByIdConfig(idItem);
        return levels[level] = Extrapolate(levels[last], step, level - last);
    }

    /// <summary>Returns the highest level of a gun in the table; 0 if there is none.</summary>
    public int GetMaxLevelByIdConfig(int idItem)
    {
        if (!maxLevelById.TryGetValue(idItem, out int highest))
        {
            foreach (var row in records)
                if (row.idItem == idItem)
                    highest = Math.Max(highest, row.level);
            maxLevelById[idItem] = highest;
        }
        return highest;
    }

    /// <summary>Returns the maximum level, which is the same for every gun.</summary>
    public int GetConfigLevelMaxById(int idItem) => QDefine.MAX_GUN_LEVEL;

    /// <summary>Returns the damage per minute of continuous fire, including reloads, times the gun's power factor.</summary>
    public float GetWeaponPower(UpgradeWeaponRecord gun)
    {
        var item = Tables.configItem.GetConfigByID(gun.idItem)!;
        int magazine = gun.clipSize;
        return 60 / (item.timeReload / 1000f + gun.fire_Rate / 1000f * magazine) * (gun.damage * magazine) * (item.powerRate / 1000f);
    }

    // Sums may overflow. A level with overflowed damage gets the maximum price, so that it is never bought.
    static UpgradeWeaponRecord Extrapolate(UpgradeWeaponRecord last, UpgradeWeaponLoopInfiRecord step, int levelsPastEnd)
    {
        var row = last.Clone();
        row.level = last.level + levelsPastEnd;
        row.price = LoopRow.Extrapolate(last.price, step.price, levelsPastEnd);
        row.damage = last.damage + step.damage * levelsPastEnd;
        if (row.damage < 0)
            row.price = int.MaxValue;

        int levelsWithoutIncrease = step.param3 != 0 ? step.param4 : 0;
        int lockedLevels = levelsPastEnd - levelsWithoutIncrease;
        var (rankIncrease, levelsPerIncrease) = (step.param1, step.param2);
        if (lockedLevels >= 1 && levelsPerIncrease > 0)
            row.lockUpByRank += rankIncrease * ((lockedLevels - 1) / levelsPerIncrease + 1);       // the first level already needs a higher rank

        row.SoLuongDanTangOH100 = LoopRow.Extrapolate(last.SoLuongDanTangOH100, step.SoLuongDanTangOH100, levelsPastEnd);
        int repair = step.GiaSuaSungOH100 * levelsPastEnd;
        row.GiaSuaSungOH100 = repair < 0 ? int.MaxValue : last.GiaSuaSungOH100 + (uint)repair;
        return row;
    }
}
