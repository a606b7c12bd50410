namespace QProject;

/// <summary>The fixed numbers of packs.</summary>
public static partial class QPPConst
{
    /// <summary>Bullets that come with a gun.</summary>
    public const int numOfBullet = 1000;
}
