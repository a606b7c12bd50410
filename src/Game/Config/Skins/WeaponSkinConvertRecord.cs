namespace QProject;

/// <summary>The gold that replaces a skin in a reward if the player already owns it.</summary>
public sealed class WeaponSkinConvertRecord
{
    public string picName;
    public int index, toGold;
}
