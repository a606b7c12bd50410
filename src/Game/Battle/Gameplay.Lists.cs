using Morvane.Engine;

namespace QProject;

// The list of all zombies of a battle, and the waves that are built from it.
public sealed partial class Gameplay
{
    const int WavesInBlock = 5;

    /// <summary>Maximum number of zombies on the field at once.</summary>
    const int MaxOnField = 20, MaxOnWeakDevice = 8;

    /// <summary>Maximum number of zombies of each kind to create before the battle.</summary>
    const int MaxPreloaded = 8, MaxPreloadedOnWeakDevice = 5;

    /// <summary>All kinds except <see cref="ZombieModel.None"/>.</summary>
    static readonly ZombieModel[] countedKinds =
        [.. Enumerable.Range(1, (int)ZombieModel.Count - 1).Select(static kind => (ZombieModel)kind)];

    /// <summary>A zombie of the battle, and the row of the mission table that contains it.</summary>
    public readonly record struct BattleZombie(ZombieRecord record, ConfigMissionRecord row);

    /// <summary>All zombies of the battle, in the order of the mission's rows.</summary>
    [Runtime] public List<BattleZombie> battleZombies = [];

    [Runtime] public List<GPWave> gamePlayWaves = [];
    [Runtime] public int numberWaveBattle;

    /// <summary>For each kind, the number of zombies to create before the battle, and the number created so far.</summary>
    [Runtime] public Dictionary<ZombieModel, int> maxSpawnZombie = CreateEmptyKindCounts(), curSpawnedZombie = CreateEmptyKindCounts();

    /// <summary>Indices of the spawn points.</summary>
    [Runtime] public List<int> indexPositions = [];

    static Dictionary<ZombieModel, int> CreateEmptyKindCounts() => countedKinds.ToDictionary(kind => kind, _ => 0);

    static bool IsWeakDevice => DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.Low;

    void AddZombies()
    {
        foreach (var row in listConfigMissionRecord)
            for (int i = 0; i < row.Number; i++)
                battleZombies.Add(new BattleZombie(Game.GetConfigZombie().GetZombieRecord(row.IDZombie)
                    ?? throw new InvalidDataException($"Mission {row.Mission} has the zombie {row.IDZombie}, which does not exist"), row));
    }

    public void InitListIndex()
    {
        indexPositions.Clear();
        for (int i = 0; i < zombieSpawnPoints.Length; i++)
            indexPositions.Add(i);
    }

    public void CalculateAllZombieBattle()
    {
        gamePlayWaves.Clear();
        BuildWaves(firstWave: 1, firstZombie: 0);
    }

    /// <summary>Adds the waves from this number to the last.</summary>
    /// <param name="firstZombie">Index of their first zombie in <see cref="battleZombies"/>.</param>
    void BuildWaves(int firstWave, int firstZombie)
    {
        int zombieIndex = firstZombie;
        for (int number = firstWave; number <= numberWaveBattle; number++)
        {
            var wave = new GPWave();
            foreach (var row in listConfigMissionRecord)
                if (row.Wave == number)
                    AddRow(wave, row, ref zombieIndex);
            gamePlayWaves.Add(wave);
            RaiseSpawnLimits(wave);
        }
    }

    void AddRow(GPWave wave, ConfigMissionRecord row, ref int zombieIndex)
    {
        wave.alert = row.Alert == 1;
        wave.maxZombies = Math.Min((int)row.maxZombies, IsWeakDevice ? MaxOnWeakDevice : MaxOnField);
        for (int i = 0; i < row.Number; i++, zombieIndex++)
        {
            // For bats, the position is the number of a route. A scene may have more routes than entrances.
            bool exists = row.Position < zombieSpawnPoints.Length || ZombieBase.Of(GetKind(zombieIndex)).Flies;
            wave.Add(new WaveZombie(zombieIndex, exists ? row.Position : 0, row.timeWaitingSpawn + i * row.timeDelay));
            wave.timeWaitingSpawn[wave.zombies[^1].spawnPoint] = row.timeWaitingSpawn;
        }
    }

    ZombieModel GetKind(int index) => (ZombieModel)battleZombies[index].record.zombieType;

    /// <summary>
    /// Raises the number of zombies to create in advance, for each kind, to the number
    /// in this wave, within the device's limit.
    /// </summary>
    void RaiseSpawnLimits(GPWave wave)
    {
        var counts = CreateEmptyKindCounts();
        if (currBattle is { bossID: not 0 and var boss } && Game.GetConfigZombie().GetZombieRecord(boss) is { } bossRecord)
            counts[(ZombieModel)bossRecord.zombieType] = 1;
        foreach (int index in wave.zombieIndexList)
            counts[GetKind(index)]++;
        int limit = IsWeakDevice ? MaxPreloadedOnWeakDevice : MaxPreloaded;
        foreach (var (kind, count) in counts)
            maxSpawnZombie[kind] = Math.Max(maxSpawnZombie[kind], Math.Min(count, limit));
    }

    /// <summary>Number of zombies of a kind to create in advance; 0 for kinds that the battle does not contain.</summary>
    public int MaxZombieSpawnInBattle(ZombieModel zombieType) => maxSpawnZombie.GetValueOrDefault(zombieType);

    public void ClearCurSpawnedZombie() => curSpawnedZombie = CreateEmptyKindCounts();

    /// <summary>
    /// Scales doors and fences to the damage of the zombies, which grows from battle to battle. They withstand as many
    /// attacks in late battles as in the first.
    /// </summary>
    void ScaleBarrierHealth()
    {
        if (battleZombies.Count == 0)
            return;
        float averageDamage = battleZombies.Average(static zombie => (float)zombie.record.damage);
        foreach (var barrier in SceneObject.FindAll<ObstacleBase>())
            barrier.ScaleHealthToDamage(averageDamage);
    }
}
