using Morvane.Engine;

namespace QProject;

/// <summary>The zombies of a battle one by one, and the waves that they make up.</summary>
public sealed partial class Gameplay
{
    const int WavesInBlock = 5;

    /// <summary>How many zombies may be on the field at once, and how many of a kind are made before the battle.</summary>
    const int MostOnField = 20, MostOnWeakDevice = 8, MostReady = 8, MostReadyOnWeakDevice = 5;

    /// <summary>The kinds that can be in a wave.</summary>
    static readonly ZombieModel[] countedKinds =
        [ZombieModel.Homeless, ZombieModel.HomelessJump, ZombieModel.HomelessFastAppear, .. Range(2, 10), .. Range(13, (int)ZombieModel.Count - 1)];

    /// <summary>One of the dead of a battle, and the row of its mission that brings him.</summary>
    public readonly record struct BattleZombie(ZombieRecord record, ConfigMissionRecord row);

    /// <summary>All of them, in the order of the mission's rows.</summary>
    [Runtime] public List<BattleZombie> battleZombies = [];

    [Runtime] public List<GPWave> gamePlayWaves = [];
    [Runtime] public int numberWaveBattle;

    /// <summary>How many of each kind are made before the battle, and how many have been.</summary>
    [Runtime] public Dictionary<ZombieModel, int> maxSpawnZombie = NoneOfEachKind(), curSpawnedZombie = NoneOfEachKind();

    /// <summary>Numbers of the spawn points.</summary>
    [Runtime] public List<int> indexPositions = [];

    static IEnumerable<ZombieModel> Range(int first, int last) => Enumerable.Range(first, last - first + 1).Select(kind => (ZombieModel)kind);

    static Dictionary<ZombieModel, int> NoneOfEachKind() => countedKinds.ToDictionary(kind => kind, _ => 0);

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
        BuildWaves(1, 0);
    }

    /// <param name="first">Number of the first zombie in them, among all of the battle.</param>
    void BuildWaves(int firstWave, int first)
    {
        for (int number = firstWave; number <= numberWaveBattle; number++)
        {
            var wave = new GPWave();
            foreach (var row in listConfigMissionRecord)
                if (row.Wave == number)
                    AddRow(wave, row, ref first);
            gamePlayWaves.Add(wave);
            RaiseSpawnLimits(wave);
        }
    }

    void AddRow(GPWave wave, ConfigMissionRecord row, ref int first)
    {
        wave.alert = row.Alert == 1;
        wave.maxZombies = Math.Min((int)row.maxZombies, IsWeakDevice ? MostOnWeakDevice : MostOnField);
        for (int k = 0; k < row.Number; k++, first++)
        {
            // Bats are told their route by this number, of which a scene may have more than entrances.
            bool exists = row.Position < zombieSpawnPoints.Length || ZombieBase.Of(KindAt(first)).Flies;
            wave.Add(new WaveZombie(first, exists ? row.Position : 0, row.timeWaitingSpawn + k * row.timeDelay));
            wave.timeWaitingSpawn[wave.zombies[^1].spawnPoint] = row.timeWaitingSpawn;
        }
    }

    ZombieModel KindAt(int index) => (ZombieModel)battleZombies[index].record.zombieType;

    /// <summary>Has as many zombies of each kind made ready as the largest wave has of it.</summary>
    void RaiseSpawnLimits(GPWave wave)
    {
        var counts = NoneOfEachKind();
        if (currBattle is { bossID: not 0 and var boss } && Game.GetConfigZombie().GetZombieRecord(boss) is { } fought)
            counts[(ZombieModel)fought.zombieType] = 1;
        foreach (int index in wave.zombieIndexList)
            counts[KindAt(index)]++;
        int most = IsWeakDevice ? MostReadyOnWeakDevice : MostReady;
        foreach (var (kind, count) in counts)
            maxSpawnZombie[kind] = Math.Max(maxSpawnZombie[kind], Math.Min(count, most));
    }

    /// <summary>How many of a kind are to be made ready; 0 for one that the battle does not bring.</summary>
    public int MaxZombieSpawnInBattle(ZombieModel zombieType) => maxSpawnZombie.GetValueOrDefault(zombieType);

    public void ClearCurSpawnedZombie() => curSpawnedZombie = NoneOfEachKind();

    /// <summary>The dead strike harder from battle to battle: doors and fences hold as many blows in late ones as in the first.</summary>
    void StrengthenBarriers()
    {
        if (battleZombies.Count == 0)
            return;
        float blow = battleZombies.Average(static zombie => (float)zombie.record.damage);
        foreach (var barrier in SceneObject.FindAll<ObstacleBase>())
            barrier.HoldAgainst(blow);
    }
}
