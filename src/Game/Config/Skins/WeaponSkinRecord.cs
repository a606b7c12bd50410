namespace QProject;

/// <summary>A skin of a gun.</summary>
public sealed class WeaponSkinRecord : SkinRecord
{
    /// <summary>The gun, by <see cref="ItemConfig.picName"/>.</summary>
    public string picName;
}
