namespace QProject;

/// <summary>A wave of a battle.</summary>
public sealed class GPWave
{
    /// <summary>It opens with an alert.</summary>
    public bool alert;
    public List<WaveZombie> zombies = [];

    // The two halves of each of them, in the same order.
    public List<int> zombieIndexList = [];
    public List<int> zombieSpawnPointList = [];

    /// <summary>Spawn point to the seconds before its first one enters.</summary>
    public Dictionary<int, float> timeWaitingSpawn = [];
    public int totalAmountZombie;

    /// <summary>How many have not entered yet.</summary>
    public int remainZombie;

    /// <summary>How many may be on the field at once.</summary>
    public int maxZombies;

    /// <summary>The battle's boss, the same in every wave.</summary>
    public ZombieSpawned? zombileBoss;
    public List<ZombieSpawned> zombieList = [];

    public void Add(WaveZombie zombie)
    {
        zombies.Add(zombie);
        zombieIndexList.Add(zombie.index);
        zombieSpawnPointList.Add(zombie.spawnPoint);
        totalAmountZombie = remainZombie = zombies.Count;
    }
}
