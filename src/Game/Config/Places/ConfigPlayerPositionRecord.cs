namespace QProject;

/// <summary>Where the player stands in a scene, and how far the view turns there.</summary>
public sealed class ConfigPlayerPositionRecord
{
    [Unique] public ushort PlayerPosId;
    public ushort SceneId;

    /// <summary>Number of the stand within its scene.</summary>
    public ushort PosIndex;
    public float PosX, PosY, PosZ;

    /// <summary>Limits of the view in degrees: X across, Y up and down.</summary>
    public float RotateMinX, RotateMaxX, RotateMinY, RotateMaxY;

    public bool IsOpenAllAround => RotateMaxX - RotateMinX >= 360;

    public float PlayerY;

    /// <summary>The directions between which the turn button switches.</summary>
    public float SwitchL, SwitchM, SwitchR;
}
