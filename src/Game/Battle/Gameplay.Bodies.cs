using Morvane.Engine;

namespace QProject;

// Creates the zombies while the scene loads. They wait out of sight.
public sealed partial class Gameplay
{
    const int ExplorerCount = 15;

    /// <summary>Number of zombies in the battle, without the boss.</summary>
    [Runtime] public int totalZombie;

    public void LoadWaveNormal()
    {
        ClearCurSpawnedZombie();
        LoadWaves();
    }

    public void LoadWaveBoss()
    {
        var record = Game.GetConfigZombie().GetZombieRecord(currBattle!.bossID)
            ?? throw new InvalidDataException($"Battle {currBattle.battleInfoID} has the boss {currBattle.bossID}, which does not exist");
        var boss = new ZombieSpawned
        {
            zombieId = record.zombieId,
            zombieType = (ZombieModel)record.zombieType,
            zombieMoveSpeed = 1,
            spawnPointIndex = bossEntrance,
        };
        SpawnBody(boss);
        if (boss.zombieBase == null)
            throw new InvalidDataException($"Battle {currBattle.battleInfoID} has no body for its boss, a {boss.zombieType}");
        foreach (var wave in gamePlayWaves)
            wave.zombileBoss = boss;
        LoadWaves();
    }

    void LoadWaves()
    {
        totalZombie = 0;
        foreach (var wave in gamePlayWaves)
            LoadWave(wave);
        CreateExplorers();
    }

    void LoadWave(GPWave wave)
    {
        wave.zombieList.Clear();
        foreach (var entry in wave.zombies)
        {
            var (record, row) = battleZombies[entry.index];
            var zombie = new ZombieSpawned
            {
                zombieId = record.zombieId,
                zombieType = (ZombieModel)record.zombieType,
                spawnPointIndex = entry.spawnPoint,
                zombieMoveSpeed = row.Speed,
                zombieAction = row.strAction ?? "",
                spawnImmediately = row.spawnImmediately == 1,
                highlightColor = row.highlightColor ?? "",
                baseScore = row.baseScore,
                isBonus = row.bonusForAR == 1,
            };
            // Zombies beyond the limit of their kind get a body when they spawn.
            if (curSpawnedZombie[zombie.zombieType] < maxSpawnZombie[zombie.zombieType])
                SpawnAndCountBody(zombie);
            wave.zombieList.Add(zombie);
            totalZombie++;
        }
    }

    void SpawnAndCountBody(ZombieSpawned zombie)
    {
        SpawnBody(zombie);
        curSpawnedZombie[zombie.zombieType]++;
    }

    void SpawnBody(ZombieSpawned zombie)
    {
        zombie.zombieTrans = SpawnInitZombieType(zombie.zombieId, zombie.zombieType);
        zombie.zombieBase = zombie.zombieTrans?.GetComponent<ZombieBase>();
    }

    /// <summary>Spawns a zombie with full health out of sight. Returns null if its kind is not loaded.</summary>
    public Transform? SpawnInitZombieType(int zombieId, ZombieModel zombieType) =>
        Game.zombilePool.OrNull()?.SpawnZombieType(zombieType, zombieId, ZOMBIE_HIDDEN_PLACE, needInit: true, Game.Mode.GetHealthFactor(this));

    /// <summary>Fills the pool of explorers: invisible objects that lead walking zombies.</summary>
    static void CreateExplorers()
    {
        if (Game.explorerPool.OrNull() is not { } pool || Game.explorerPrefab is not { } template)
            return;
        for (int i = 0; i < ExplorerCount; i++)
            pool.Spawn(template);
        pool.DespawnAll();
    }
}
