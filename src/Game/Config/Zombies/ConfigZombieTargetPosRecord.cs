namespace QProject;

/// <summary>A place to which scripts send zombies.</summary>
public sealed class ConfigZombieTargetPosRecord
{
    [Blank(0), Unique] public int Id;
    public string Name;
    [Blank(0)] public float PosX, PosY, PosZ;

    /// <summary>How near counts as arrived.</summary>
    [Blank(1)] public float Radius;
}
