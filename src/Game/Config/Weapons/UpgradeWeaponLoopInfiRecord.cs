namespace QProject;

/// <summary>What each level past the end of the table adds to a gun.</summary>
public sealed class UpgradeWeaponLoopInfiRecord
{
    [Unique] public byte idItem;
    public int price, damage;

    /// <summary>Increase of the required rank, and the number of gun levels per increase.</summary>
    public int param1, param2;

    /// <summary>If not 0, the required rank does not increase for the first <see cref="param4"/> levels past the table.</summary>
    public byte param3, param4;
    /// <summary>Added to the fields of <see cref="UpgradeWeaponRecord"/> with the same names.</summary>
    public int SoLuongDanTangOH100, GiaSuaSungOH100;
}
