namespace QProject;

/// <summary>A destination for zombies with a script.</summary>
public sealed class ConfigZombieTargetPosRecord
{
    [Blank(0), Unique] public int Id;
    public string Name;
    [Blank(0)] public float PosX, PosY, PosZ;

    /// <summary>Distance from it that counts as arrived.</summary>
    [Blank(1)] public float Radius;
}
