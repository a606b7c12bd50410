namespace QProject;

/// <summary>Some zombies of one type in a wave of a mission. A mission's rows stand in the order of its waves.</summary>
public sealed class ConfigMissionRecord
{
    [Unique] public ushort ID;
    [Blank(0)] public int Mission;

    /// <summary>From 1.</summary>
    [Blank(0)] public int Wave;

    /// <summary>1 when the wave opens with an alert.</summary>
    [Blank(0)] public byte Alert;

    /// <summary>A <see cref="ZombieRecord.zombieId"/>.</summary>
    [Blank(0)] public ushort IDZombie;
    [Blank(0)] public byte Number;

    /// <summary>The entrance; for kinds that fly or hang from the ceiling their route.</summary>
    [Blank(0)] public byte Position;
    [Blank(0)] public float Speed;

    /// <summary>Seconds between two of them at the entrance.</summary>
    [Blank(0)] public float timeWaitingSpawn;

    /// <summary>How many of the wave may be alive at once.</summary>
    [Blank(0)] public byte maxZombies;
    [Blank(0)] public float timeDelay;

    /// <summary>Steps of a script, by <see cref="ConfigZombieBehaviorRecord.Id"/>, separated by ";"; "0" or empty for none.</summary>
    public string strAction;
    [Blank(0)] public byte spawnImmediately;

    /// <summary>The colour of their outline, empty for none.</summary>
    public string highlightColor;
    [Blank(0)] public int baseScore;

    /// <summary>1 for a wave that is a bonus.</summary>
    [Blank(0)] public byte bonusForAR;

    public ConfigMissionRecord CloneConfig() => (ConfigMissionRecord)MemberwiseClone();
}
