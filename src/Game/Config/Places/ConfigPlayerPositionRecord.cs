namespace QProject;

/// <summary>A position of the player in a scene, and the limits of the view there.</summary>
public sealed class ConfigPlayerPositionRecord
{
    [Unique] public ushort PlayerPosId;
    public ushort SceneId;

    /// <summary>Number of the position within its scene.</summary>
    public ushort PosIndex;
    public float PosX, PosY, PosZ;

    /// <summary>Limits of the view in degrees: X horizontal, Y vertical.</summary>
    public float RotateMinX, RotateMaxX, RotateMinY, RotateMaxY;

    public bool IsOpenAllAround => RotateMaxX - RotateMinX >= 360;

    /// <summary>The direction in which the player looks at first, in degrees.</summary>
    public float PlayerY;

    /// <summary>
    /// Angles for the turn button, which switches between left and right. The middle angle separates the two sides.
    /// </summary>
    public float SwitchL, SwitchM, SwitchR;
}
