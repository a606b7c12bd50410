namespace QProject;

/// <summary>Where a victim stands in a sniper battle.</summary>
public sealed class ConfigVictimOnMapRecord
{
    [Unique] public int Id;
    public int VictimId;

    /// <summary>The number of the battle.</summary>
    public int MissionId;
    public float PosX, PosY, PosZ;

    /// <summary>Factor on the victim's health.</summary>
    public float HPBias;
}
