namespace QProject;

/// <summary>Constants of packs.</summary>
public static partial class QPPConst
{
    /// <summary>Bullets that come with a gun.</summary>
    public const int numOfBullet = 1000;
}
