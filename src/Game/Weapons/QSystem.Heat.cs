using System.Globalization;

namespace QProject;

// Overheating: guns leave a battle hot and cool down in real time. Hot guns do less damage.
public sealed partial class QSystem
{
    /// <summary>Damage of a gun that is hotter than the last step of its row.</summary>
    const int MinDamagePercent = 10;

    /// <summary>Adds the heat of the shots fired with each gun, up to full heat.</summary>
    public void IncreaseOverheat(IReadOnlyDictionary<int, int> shotCounts)
    {
        if (curBoostItemUsed[(int)BoostItems.NeverRepair])
            return;
        long now = QUtil.GetNumberOfSecondsFromMilestone();
        foreach (var (gun, shots) in shotCounts)
        {
            if (GetHeatRow(gun) is not { } row)
                continue;
            int coolSeconds = row.ThoiGianNguoiOH100, shotsToFullHeat = row.SoLuongDanTangOH100;
            long addedSeconds = shotsToFullHeat > 0 ? (long)((float)shots / shotsToFullHeat * coolSeconds) : coolSeconds;
            userData.inventoryOverHeat[gun] = SavedText.Format(Math.Min(Math.Max(GetTimeCool(gun), now) + addedSeconds, now + coolSeconds));
        }
    }

    /// <summary>When a gun will have cooled down, in seconds since the milestone; 0 if it has never been hot.</summary>
    public long GetTimeCool(int gunID) =>
        long.TryParse(userData.inventoryOverHeat.GetValueOrDefault(gunID), CultureInfo.InvariantCulture, out long coolTime) && GetHeatRow(gunID) is { } row
            ? QUtil.CorrectDueTime(coolTime, QUtil.GetNumberOfSecondsFromMilestone(), row.ThoiGianNguoiOH100)
            : 0;

    static UpgradeWeaponRecord? GetHeatRow(int gunID) => Tables.configUpgradeItem.GetConfigByIdLevel(gunID, QUtil.GetLevelItem(gunID));

    /// <param name="percentDam">What is left of the gun's damage, in percent.</param>
    public OverHeatUIControl.LevelOverHeat GetOverHeatLevel(int gunID, out int percentDam)
    {
        percentDam = 100;
        if (GetHeatRow(gunID) is not { } row)
            return OverHeatUIControl.LevelOverHeat.Level4;
        float secondsLeft = GetTimeCool(gunID) - QUtil.GetNumberOfSecondsFromMilestone();
        return GetOverHeatLevel(gunID, out percentDam, row.ThoiGianNguoiOH100 > 0 ? (int)(secondsLeft / row.ThoiGianNguoiOH100 * 100) : 0);
    }

    /// <summary>
    /// The gun's row maps heat to damage, both in percent: "0:100;50:70" is full damage
    /// when cool, and 70 percent up to half heat.
    /// </summary>
    public OverHeatUIControl.LevelOverHeat GetOverHeatLevel(int gunID, out int percentDam, float percentProgress)
    {
        percentDam = MinDamagePercent;
        string[] steps = GetHeatRow(gunID)?.DamageDesOH.Split(';') ?? [];
        for (int level = 0; level < steps.Length; level++)
            if (steps[level].Split(':') is [var heat, var damage] && int.Parse(heat, CultureInfo.InvariantCulture) >= percentProgress)
            {
                percentDam = int.Parse(damage, CultureInfo.InvariantCulture);
                return (OverHeatUIControl.LevelOverHeat)level;
            }
        return OverHeatUIControl.LevelOverHeat.Level4;
    }
}
