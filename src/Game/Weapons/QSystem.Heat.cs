using System.Globalization;

namespace QProject;

/// <summary>Guns leave a battle hot and cool down by the clock; while they are hot they do less damage.</summary>
public sealed partial class QSystem
{
    const int HottestDamage = 10;

    /// <summary>Adds the heat of so many shots a gun; never more than a full one.</summary>
    public void IncreaseOverheat(IReadOnlyDictionary<int, int> dicBulletCount)
    {
        if (curBoostItemUsed[(int)BoostItems.NeverRepair])
            return;
        long now = QUtil.GetNumberOfSecondsFromMilestone();
        foreach (var (gun, shots) in dicBulletCount)
        {
            if (HeatRow(gun) is not { } row)
                continue;
            int full = row.ThoiGianNguoiOH100;
            long added = row.SoLuongDanTangOH100 > 0 ? (long)((float)shots / row.SoLuongDanTangOH100 * full) : full;
            userData.inventoryOverHeat[gun] = SavedText.Of(Math.Min(Math.Max(GetTimeCool(gun), now) + added, now + full));
        }
    }

    /// <summary>When a gun will be cool, in seconds from the milestone; 0 for one that has never been hot.</summary>
    public long GetTimeCool(int gunID) =>
        long.TryParse(userData.inventoryOverHeat.GetValueOrDefault(gunID), CultureInfo.InvariantCulture, out long time) && HeatRow(gunID) is { } row
            ? QUtil.DueAt(time, QUtil.GetNumberOfSecondsFromMilestone(), row.ThoiGianNguoiOH100)
            : 0;

    static UpgradeWeaponRecord? HeatRow(int gunID) => Tables.configUpgradeItem.GetConfigByIdLevel(gunID, QUtil.GetLevelItem(gunID));

    /// <param name="percentDam">Percent of its damage that the gun has left.</param>
    public OverHeatUIControl.LevelOverHeat GetOverHeatLevel(int gunID, out int percentDam)
    {
        percentDam = 100;
        if (HeatRow(gunID) is not { } row)
            return OverHeatUIControl.LevelOverHeat.Level4;
        float left = GetTimeCool(gunID) - QUtil.GetNumberOfSecondsFromMilestone();
        return GetOverHeatLevel(gunID, out percentDam, row.ThoiGianNguoiOH100 > 0 ? (int)(left / row.ThoiGianNguoiOH100 * 100) : 0);
    }

    /// <summary>
    /// The row says up to which heat a gun keeps how much: "0:100;50:70" is all of it when it is cool, and 70 percent up to half
    /// hot.
    /// </summary>
    public OverHeatUIControl.LevelOverHeat GetOverHeatLevel(int gunID, out int percentDam, float percentProgress)
    {
        percentDam = HottestDamage;
        string[] steps = HeatRow(gunID)?.DamageDesOH.Split(';') ?? [];
        for (int level = 0; level < steps.Length; level++)
            if (steps[level].Split(':') is [var heat, var damage] && int.Parse(heat, CultureInfo.InvariantCulture) >= percentProgress)
            {
                percentDam = int.Parse(damage, CultureInfo.InvariantCulture);
                return (OverHeatUIControl.LevelOverHeat)level;
            }
        return OverHeatUIControl.LevelOverHeat.Level4;
    }
}
