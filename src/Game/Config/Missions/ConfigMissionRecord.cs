namespace QProject;

/// <summary>Zombies of one type in a wave of a mission. The rows of a mission are sorted by wave.</summary>
public sealed class ConfigMissionRecord
{
    [Unique] public ushort ID;
    [Blank(0)] public int Mission;

    /// <summary>From 1.</summary>
    [Blank(0)] public int Wave;

    /// <summary>1 if the wave begins with an alert.</summary>
    [Blank(0)] public byte Alert;

    /// <summary>A <see cref="ZombieRecord.zombieId"/>.</summary>
    [Blank(0)] public ushort IDZombie;
    [Blank(0)] public byte Number;

    /// <summary>The spawn point; for kinds that fly or crawl on the ceiling, their route.</summary>
    [Blank(0)] public byte Position;
    [Blank(0)] public float Speed;

    /// <summary>
    /// Seconds until the first of them spawns. If they spawn on a schedule,
    /// <see cref="timeDelay"/> is the interval between two of them.
    /// </summary>
    [Blank(0)] public float timeWaitingSpawn;

    /// <summary>Maximum number of zombies that are alive at the same time in the wave.</summary>
    [Blank(0)] public byte maxZombies;
    [Blank(0)] public float timeDelay;

    /// <summary>Steps of a script, by <see cref="ConfigZombieBehaviorRecord.Id"/>, separated by ";"; "0" or empty for none.</summary>
    public string strAction;
    [Blank(0)] public byte spawnImmediately;

    /// <summary>The colour of their outline, empty for none.</summary>
    public string highlightColor;
    /// <summary>Points for a kill in the fight at home.</summary>
    [Blank(0)] public int baseScore;

    /// <summary>1 for bonus zombies, which make their wave a bonus wave.</summary>
    [Blank(0)] public byte bonusForAR;

    public ConfigMissionRecord CloneConfig() => (ConfigMissionRecord)MemberwiseClone();
}
