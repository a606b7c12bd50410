namespace QProject;

/// <summary>A wave of a battle.</summary>
public sealed class GPWave
{
    /// <summary>Whether it begins with an alert.</summary>
    public bool alert;
    public List<WaveZombie> zombies = [];

    // Indices and spawn points of the zombies, in the same order.
    public List<int> zombieIndexList = [];
    public List<int> zombieSpawnPointList = [];

    /// <summary>By spawn point: seconds before the first zombie enters there.</summary>
    public Dictionary<int, float> timeWaitingSpawn = [];
    public int totalAmountZombie;

    /// <summary>Number of zombies that have not spawned yet.</summary>
    public int remainZombie;

    /// <summary>Maximum number of zombies on the field at once.</summary>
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
