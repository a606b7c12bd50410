namespace QProject;

/// <summary>The position of a victim in a sniper mission.</summary>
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
