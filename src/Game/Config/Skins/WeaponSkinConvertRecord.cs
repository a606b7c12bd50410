namespace QProject;

/// <summary>The gold that a reward pays in place of a skin that the player owns already.</summary>
public sealed class WeaponSkinConvertRecord
{
    public string picName;
    public int index, toGold;
}
