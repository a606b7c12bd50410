using Morvane.Engine;

namespace QProject;

// Decides when each zombie spawns. Every spawn point of a wave has its own coroutine. In most battles it spawns one zombie
// after the other; in some each zombie has its own time.
public sealed partial class Gameplay
{
    const float PortalSeconds = 1;
    const string Portal = "Effects/EF_ZombiePortal";

    /// <summary>Index of a zombie in its wave, and its spawn time in seconds.</summary>
    public readonly record struct ZombieIndexTime(int index, float time);

    /// <summary>By spawn point: the zombies of the wave that enter there, in their order.</summary>
    [Runtime] public Dictionary<int, List<int>> indexZombieNew = [];

    /// <summary>
    /// By spawn point: the zombies of the wave that enter there, for battles in which each has its own spawn time.
    /// </summary>
    [Runtime] public Dictionary<int, List<ZombieIndexTime>> indexZombieNewV2 = [];
    [Runtime] public List<Routine?> SpawnZombieCoroutine = [];

    /// <summary>Bonus zombies that wait for a plane, as indices into the wave.</summary>
    [Runtime] public List<int> ARZombieQueue = [];

    /// <summary>Starts the coroutines of all spawn points of a wave.</summary>
    /// <param name="time">Not used: the mission table defines the delay of each zombie.</param>
    public void CalculateSpawnZombie(float time, int curWave)
    {
        if (Game.isGameEnded)
            return;
        if (UseSpawnZombieV2)
        {
            CalculateSpawnZombieV2(time, curWave);
            return;
        }
        indexZombieNew.Clear();
        var zombies = gamePlayWaves[curWave].zombieList;
        for (int i = 0; i < zombies.Count; i++)
            GetOrAddList(indexZombieNew, zombies[i].spawnPointIndex).Add(i);
        StopSpawning();
        foreach (var (point, indices) in indexZombieNew)
            SpawnZombieCoroutine.Add(StartRoutine(SpawnZombieAtSpawnPoint(point, indices, curWave)));
        CheckSmokeParticle(zombies);
    }

    public void CalculateSpawnZombieV2(float time, int curWave)
    {
        indexZombieNewV2.Clear();
        var zombies = gamePlayWaves[curWave].zombies;
        for (int i = 0; i < zombies.Count; i++)
            GetOrAddList(indexZombieNewV2, zombies[i].spawnPoint).Add(new ZombieIndexTime(i, zombies[i].delayTime));
        StopSpawning();
        foreach (var (point, entries) in indexZombieNewV2)
        {
            entries.Sort(static (a, b) => a.time != b.time ? a.time.CompareTo(b.time) : a.index.CompareTo(b.index));
            SpawnZombieCoroutine.Add(StartRoutine(SpawnZombieAtSpawnPointV2(point, entries, curWave)));
        }
    }

    static List<T> GetOrAddList<T>(Dictionary<int, List<T>> lists, int point) =>
        lists.TryGetValue(point, out var list) ? list : lists[point] = [];

    void StopSpawning()
    {
        StopAllSpawnZombieCoroutine();
        SpawnZombieCoroutine.Clear();
        ARZombieQueue.Clear();
    }

    public void StopAllSpawnZombieCoroutine()
    {
        foreach (var routine in SpawnZombieCoroutine)
            routine?.Stop();
    }

    /// <summary>Spawns the zombies of a spawn point one after the other. Each waits until the previous one has entered.</summary>
    IEnumerator<Wait> SpawnZombieAtSpawnPoint(int spawnPointIndex, List<int> zombieIndices, int curWave)
    {
        var wave = gamePlayWaves[curWave];
        while (IsSpawningPaused)
            yield return Wait.Frame;
        yield return Wait.Seconds(wave.timeWaitingSpawn[spawnPointIndex]);
        if (Game.endBattle)
            yield break;
        foreach (int zombieIndex in zombieIndices)
        {
            if (IsFieldFull(wave))
                yield break;
            var zombie = wave.zombieList[zombieIndex];
            float remainingWait = MaxEntranceWait;
            while (MustDelaySpawn(wave, zombie, ref remainingWait))
                yield return Wait.Frame;
            if (HasBoss && isKilledBoss)
                yield break;
            if (zombie.isBonus)
            {
                ARZombieQueue.Add(zombieIndex);
            }
            else if (!zombie.spawnImmediately && SpawnsFromPortal(zombie))
            {
                OpenPortal(zombie);
            }
            else if (!zombie.spawnImmediately)
            {
                SpawnZombie(zombie, wave: -1, plane: null);
                yield return Wait.Seconds(GetEntranceDelaySeconds(spawnPointIndex, zombie));
            }
        }
    }

    /// <summary>
    /// Spawns each zombie of a spawn point at its own time. The coroutine waits for the interval between two times, so a
    /// zombie that is delayed also delays all later ones. If there is no interval, the zombie spawns at once, and the next
    /// one waits until it has entered. Battles with a boss or with bonus zombies never use this method.
    /// </summary>
    IEnumerator<Wait> SpawnZombieAtSpawnPointV2(int spawnPointIndex, List<ZombieIndexTime> entries, int curWave)
    {
        var wave = gamePlayWaves[curWave];
        while (IsSpawningPaused)
            yield return Wait.Frame;
        if (Game.endBattle)
            yield break;
        float previousTime = 0;
        foreach (var entry in entries)
        {
            var zombie = wave.zombieList[entry.index];
            if (zombie.spawnImmediately)
                continue;
            while (!CanSpawnNow(wave))
                yield return Wait.Frame;
            float delay = entry.time - previousTime;
            previousTime = entry.time;
            if (delay > 0)
                yield return Wait.Seconds(delay);
            float remainingWait = MaxEntranceWait;
            while (MustDelaySpawn(wave, zombie, ref remainingWait))
                yield return Wait.Frame;
            SpawnZombie(zombie, wave: -1, plane: null);
            if (delay <= 0)
                yield return Wait.Seconds(GetEntranceDelaySeconds(spawnPointIndex, zombie));
        }
    }

    /// <summary>Whether nothing may spawn, because the battle has not begun or the tutorial pauses it.</summary>
    static bool IsSpawningPaused => !Game.isGameStarted || QTutorialManager.isSlowMotion;

    /// <summary>
    /// Whether the field is full, or another zombie blocks the entrance. The wait for a free entrance is limited.
    /// </summary>
    bool MustDelaySpawn(GPWave wave, ZombieSpawned zombie, ref float remainingWait) =>
        !CanSpawnNow(wave) || (!IsEntranceFree(zombie) && (remainingWait -= Clock.Delta) > 0);

    /// <summary>Whether the field is full for a servant of the troll, which then does not spawn at all.</summary>
    bool IsFieldFull(GPWave wave) => wave.zombileBoss?.zombieBase is ZombieTroll && currZombieActive >= wave.maxZombies;

    bool CanSpawnNow(GPWave wave) =>
        !QTutorialManager.isSlowMotion && currZombieActive < wave.maxZombies && Game.player.OrNull()?.isDead() != true;

    static bool SpawnsFromPortal(ZombieSpawned zombie) =>
        Game.Mode.HasPortals && ZombieBase.Of(zombie.zombieType) is not ZombieOnRoute;

    void OpenPortal(ZombieSpawned zombie)
    {
        StartRoutine(SpawnZombieDelay(PortalSeconds, zombie, plane: null));
        var entrance = getPositionComing(zombie.spawnPointIndex, isBonus: false, plane: null, randomPos: false);
        EffectPoolManager.instance.SpawnEff(Portal, entrance.Position);
    }

    /// <summary>
    /// Seconds until the entrance is free for the next zombie: the length of the appearance, and the time to walk away,
    /// which is longer for slow zombies.
    /// </summary>
    float GetEntranceDelaySeconds(int spawnPointIndex, ZombieSpawned zombie)
    {
        var appearance = ZombieBase.Of(zombie.zombieType).Flies
            ? AppearanceType.Normal
            : (AppearanceType)GetPlacement(spawnPointIndex).appearanceType;
        return Game.TimePlayZombieAppear(appearance) + 1 / zombie.zombieMoveSpeed;
    }

    public IEnumerator<Wait> SpawnZombieDelay(float delay, ZombieSpawned nextZombie, SceneObject? plane)
    {
        yield return Wait.Seconds(delay);
        SpawnZombie(nextZombie, wave: -1, plane);
    }

    /// <summary>
    /// Shows smoke that hides where walking zombies spawn, unless the wave contains zombies that come out of planes.
    /// </summary>
    void CheckSmokeParticle(List<ZombieSpawned> zombies)
    {
        if (Smoke3 == null)
            return;
        bool needsSmoke = zombies.Exists(static zombie => !ZombieBase.Of(zombie.zombieType).Flies) && !zombies.Exists(static zombie => zombie.isBonus);
        if (needsSmoke)
            Smoke3.SetActive(true);
        foreach (var effect in Smoke3.GetComponentsInChildren<Effect>())
        {
            effect.Loops = needsSmoke;
            if (needsSmoke)
                effect.Play();
        }
    }
}
