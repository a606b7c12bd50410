using Morvane.Engine;

namespace QProject;

/// <summary>Guns leave a battle hot, and cool down by the clock.</summary>
public sealed partial class QSystem
{
    /// <summary>The boost that keeps guns cool was used in the last battle.</summary>
    [Runtime] public bool useNeverRepair;

    /// <summary>Adds the heat of so many shots a gun; never more than a full one.</summary>
    public void IncreaseOverheat(IReadOnlyDictionary<int, int> dicBulletCount)
    {
        if (curBoostItemUsed[(int)BoostItems.NeverRepair])
            return;
        foreach (var (gun, shots) in dicBulletCount)
        {
            if (ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(gun, QUtil.GetLevelItem(gun)) is not { } row)
                continue;
            long now = QUtil.GetNumberOfSecondsFromMilestone();
            long coolAt = userData.inventoryOverHeat.TryGetValue(gun, out string? text) && long.TryParse(text, out long stored)
                ? Math.Max(stored, now)
                : now;
            int full = row.ThoiGianNguoiOH100;
            coolAt += row.SoLuongDanTangOH100 > 0 ? (long)((float)shots / row.SoLuongDanTangOH100 * full) : full;
            userData.inventoryOverHeat[gun] = Math.Min(coolAt, now + full).ToString();
        }
    }
}
