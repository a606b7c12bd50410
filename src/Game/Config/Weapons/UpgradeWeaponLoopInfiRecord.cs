namespace QProject;

/// <summary>What each level past the last written one adds to a gun.</summary>
public sealed class UpgradeWeaponLoopInfiRecord
{
    [Unique] public byte idItem;
    public int price, damage;

    /// <summary>Ranks added to the lock, and after how many gun levels each time.</summary>
    public int param1, param2;

    /// <summary>Other than 0 when the first <see cref="param4"/> levels past the table raise no lock.</summary>
    public byte param3, param4;
    public int SoLuongDanTangOH100, GiaSuaSungOH100;
}
