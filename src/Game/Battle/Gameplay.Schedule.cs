using Morvane.Engine;

namespace QProject;

/// <summary>
/// Who enters when. Every spawn point of a wave has a routine of its own. Most battles send a steady stream through each; in
/// others every zombie has its own moment.
/// </summary>
public sealed partial class Gameplay
{
    const float PortalSeconds = 1;
    const string Portal = "Effects/EF_ZombiePortal";

    /// <summary>One of a wave's zombies, and its moment.</summary>
    public readonly record struct ZombieIndexTime(int index, float time);

    /// <summary>Spawn point to those of the wave who enter there, in their order.</summary>
    [Runtime] public Dictionary<int, List<int>> indexZombieNew = [];
    [Runtime] public Dictionary<int, List<ZombieIndexTime>> indexZombieNewV2 = [];
    [Runtime] public List<Routine?> SpawnZombieCoroutine = [];

    /// <summary>Bonus zombies that wait for a plane to come out of, by their place in the wave.</summary>
    [Runtime] public List<int> ARZombieQueue = [];

    /// <summary>Opens all entrances of a wave.</summary>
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
            ListOf(indexZombieNew, zombies[i].spawnPointIndex).Add(i);
        CloseEntrances();
        foreach (var (point, entering) in indexZombieNew)
            SpawnZombieCoroutine.Add(StartRoutine(SpawnZombieAtSpawnPoint(point, entering, curWave)));
        CheckSmokeParticle(zombies);
    }

    public void CalculateSpawnZombieV2(float time, int curWave)
    {
        indexZombieNewV2.Clear();
        var zombies = gamePlayWaves[curWave].zombies;
        for (int i = 0; i < zombies.Count; i++)
            ListOf(indexZombieNewV2, zombies[i].spawnPoint).Add(new ZombieIndexTime(i, zombies[i].delayTime));
        CloseEntrances();
        foreach (var (point, entering) in indexZombieNewV2)
        {
            entering.Sort(static (one, other) => one.time != other.time ? one.time.CompareTo(other.time) : one.index.CompareTo(other.index));
            SpawnZombieCoroutine.Add(StartRoutine(SpawnZombieAtSpawnPointV2(point, entering, curWave)));
        }
    }

    static List<T> ListOf<T>(Dictionary<int, List<T>> lists, int point) =>
        lists.TryGetValue(point, out var list) ? list : lists[point] = [];

    void CloseEntrances()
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

    /// <summary>The steady stream: each waits until the one before it has come in.</summary>
    IEnumerator<Wait> SpawnZombieAtSpawnPoint(int spawnPointIndex, List<int> positions, int curWave)
    {
        var wave = gamePlayWaves[curWave];
        while (IsClosed)
            yield return Wait.Frame;
        yield return Wait.Seconds(wave.timeWaitingSpawn[spawnPointIndex]);
        if (Game.endBattle)
            yield break;
        foreach (int position in positions)
        {
            if (IsFieldClosed(wave))
                yield break;
            var zombie = wave.zombieList[position];
            float patience = LongestWait;
            while (MustWait(wave, zombie, ref patience))
                yield return Wait.Frame;
            if (HasBoss && isKilledBoss)
                yield break;
            if (zombie.isBonus)
            {
                ARZombieQueue.Add(position);
            }
            else if (!zombie.spawnImmediately && ComesOutOfPortal(zombie))
            {
                OpenPortal(zombie);
            }
            else if (!zombie.spawnImmediately)
            {
                SpawnZombie(zombie, -1, null);
                yield return Wait.Seconds(SecondsToEnter(spawnPointIndex, zombie));
            }
        }
    }

    /// <summary>
    /// Lets the zombies of an entrance come, each at its own moment. One that is late comes at once, and then holds up the
    /// next. Battles with a boss or with bonus zombies never come this way.
    /// </summary>
    IEnumerator<Wait> SpawnZombieAtSpawnPointV2(int spawnPointIndex, List<ZombieIndexTime> entries, int curWave)
    {
        var wave = gamePlayWaves[curWave];
        while (IsClosed)
            yield return Wait.Frame;
        if (Game.endBattle)
            yield break;
        float now = 0;
        foreach (var entry in entries)
        {
            var zombie = wave.zombieList[entry.index];
            if (zombie.spawnImmediately)
                continue;
            while (!HasRoom(wave))
                yield return Wait.Frame;
            float left = entry.time - now;
            now = entry.time;
            if (left > 0)
                yield return Wait.Seconds(left);
            float patience = LongestWait;
            while (MustWait(wave, zombie, ref patience))
                yield return Wait.Frame;
            SpawnZombie(zombie, -1, null);
            if (left <= 0)
                yield return Wait.Seconds(SecondsToEnter(spawnPointIndex, zombie));
        }
    }

    /// <summary>Nobody comes before the battle begins, nor while a lesson holds it.</summary>
    static bool IsClosed => !Game.isGameStarted || QTutorialManager.isSlowMotion;

    /// <summary>Whether the field is full, or somebody stands in the way: for him one waits only so long.</summary>
    bool MustWait(GPWave wave, ZombieSpawned zombie, ref float patience) =>
        !HasRoom(wave) || (!IsWayFree(zombie) && (patience -= Clock.Delta) > 0);

    /// <summary>Servants of the troll that find the field full do not come at all.</summary>
    bool IsFieldClosed(GPWave wave) => wave.zombileBoss?.zombieBase is ZombieTroll && currZombieActive >= wave.maxZombies;

    bool HasRoom(GPWave wave) =>
        !QTutorialManager.isSlowMotion && currZombieActive < wave.maxZombies && Game.player.OrNull()?.isDead() != true;

    static bool ComesOutOfPortal(ZombieSpawned zombie) =>
        Game.Mode.HasPortals && ZombieBase.Of(zombie.zombieType) is not ZombieOnRoute;

    void OpenPortal(ZombieSpawned zombie)
    {
        StartRoutine(SpawnZombieDelay(PortalSeconds, zombie, null));
        var entrance = getPositionComing(zombie.spawnPointIndex, false, null, randomPos: false);
        EffectPoolManager.instance.SpawnEff(Portal, entrance.Position);
    }

    /// <summary>Until the way in is free for the next.</summary>
    float SecondsToEnter(int spawnPointIndex, ZombieSpawned zombie)
    {
        var appearance = ZombieBase.Of(zombie.zombieType).Flies
            ? AppearanceType.Normal
            : (AppearanceType)PlacementOf(spawnPointIndex).appearanceType;
        return Game.TimePlayZombieAppear(appearance) + 1 / zombie.zombieMoveSpeed;
    }

    public IEnumerator<Wait> SpawnZombieDelay(float delay, ZombieSpawned nextZombie, SceneObject? plane)
    {
        yield return Wait.Seconds(delay);
        SpawnZombie(nextZombie, -1, plane);
    }

    /// <summary>Smoke hides where walkers come from, unless some of the wave come out of planes.</summary>
    void CheckSmokeParticle(List<ZombieSpawned> zombies)
    {
        if (Smoke3 == null)
            return;
        bool isWanted = zombies.Exists(static zombie => !ZombieBase.Of(zombie.zombieType).Flies) && !zombies.Exists(static zombie => zombie.isBonus);
        if (isWanted)
            Smoke3.SetActive(true);
        foreach (var effect in Smoke3.GetComponentsInChildren<Effect>())
        {
            effect.Loops = isWanted;
            if (isWanted)
                effect.Play();
        }
    }
}
