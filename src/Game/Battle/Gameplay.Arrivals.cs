using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Spawns zombies. Each kind enters in its own way.
public sealed partial class Gameplay
{
    /// <summary>Speed factors of zombies during a rage, and during the dialogs of the tutorial.</summary>
    const float RageSpeedFactor = 0.02f, DialogSpeedFactor = 0.01f;

    /// <summary>Radius in metres that must be free where a zombie enters.</summary>
    public const float SpawnClearance = 1.6f;

    /// <summary>
    /// Maximum seconds that a zombie waits for a free entrance. The wait is limited because some zombies never walk on.
    /// </summary>
    const float MaxEntranceWait = 8;

    /// <summary>Number of random positions that are tried in an entrance.</summary>
    const int PositionTries = 6;

    /// <summary>Number of zombies that have spawned and not yet despawned, dead or alive.</summary>
    [Runtime] public int currZombieActive;

    /// <summary>Number of zombies that have spawned. Dead ones are subtracted only in battles with a boss.</summary>
    [Runtime] public int currZombieAlive;
    [Runtime] public Dictionary<ZombieModel, int> activeZombieCounts = [];

    /// <summary>Where and how a zombie enters.</summary>
    /// <param name="Rotation">Degrees around the vertical axis.</param>
    /// <param name="Waypoint">A ledge to pass before going for the player; null for none.</param>
    public readonly record struct Entrance(Vector3 Position, AppearanceType Appearance, float Rotation, Transform? Waypoint, bool LongRangeAttack);

    /// <summary>Spawns the zombies of the first wave that are present when the battle begins.</summary>
    public void SpawnZombieImmediately()
    {
        if (Game.Mode.HasTargets)
        {
            CallActiveObjectImmediately();
            return;
        }
        foreach (var zombie in gamePlayWaves[0].zombieList)
            if (zombie.spawnImmediately)
                SpawnZombie(zombie, wave: 0, plane: null);
    }

    /// <param name="wave">Index of the wave; -1 for the current one.</param>
    /// <param name="plane">The plane out of which a bonus zombie comes.</param>
    public void SpawnZombie(ZombieSpawned zom, int wave, SceneObject? plane)
    {
        gamePlayWaves[wave == -1 ? currWaveBattle : wave].remainZombie--;
        if (zom.zombieTrans == null)
            SpawnAndCountBody(zom);
        if (TryStartZombie(zom, plane))
            return;
        totalZombie--;                              // the battle must not wait for a zombie that cannot spawn
        EndClearedWave();
    }

    /// <summary>Starts a zombie and counts it as spawned. Returns false if it has no body.</summary>
    bool TryStartZombie(ZombieSpawned entry, SceneObject? plane)
    {
        if (entry.zombieBase == null)
        {
            Log.Error($"A {entry.zombieType} ({entry.zombieId}) cannot enter");
            return false;
        }
        StartZombieType(entry, entry.zombieBase, plane);
        currZombieActive++;
        currZombieAlive++;
        activeZombieCounts[entry.zombieType] = activeZombieCounts.GetValueOrDefault(entry.zombieType) + 1;
        return true;
    }

    void StartZombieType(ZombieSpawned entry, ZombieBase zombie, SceneObject? plane)
    {
        zombie.Transform.Position = ZOMBIE_HIDDEN_PLACE;
        zombie.SetOriginalSpeed(entry.zombieMoveSpeed);
        zombie.EnterBattle(this, entry, plane);
        zombie.SetHighlightColor(entry.highlightColor);
        zombie.SetBaseScore(entry.baseScore);
        StartRoutine(PlaySpawnVoice(zombie));
        Screens.radaController.OrNull()?.rada.OrNull()?.CreateRadaEffect(zombie.Transform);
    }

    /// <summary>Plays the zombie's voice at its entrance, where it arrives some frames later.</summary>
    static IEnumerator<Wait> PlaySpawnVoice(ZombieBase zombie)
    {
        yield return Wait.Until(() => zombie == null || zombie.HasEnteredBattle);
        if (zombie != null)
            SoundManager.instance.ZombieAppear(zombie.ZOMBIE_TYPE, zombie.Transform.Position);
    }

    /// <summary>Slows a zombie that spawns while the others are slowed or frozen. The last condition that applies wins.</summary>
    internal void SlowDown(ZombieBase zombie)
    {
        if (zombiesState == eZombiesState.SlowMotion)
            zombie.SetSlowMotion(RageSpeedFactor);
        if (QTutorialManager.isSlowMotion)
            zombie.SetSlowMotion(DialogSpeedFactor);
        if (ReviveUI.isNeedPauseZB || Game.isGameEnded)
            zombie.SetSlowMotion(0);
    }

    /// <summary>Returns where and how a zombie enters at a spawn point.</summary>
    /// <param name="plane">The plane out of which a bonus zombie comes.</param>
    /// <param name="randomPos">Whether to choose a random position within the entrance.</param>
    public Entrance getPositionComing(int index, bool isBonus, SceneObject? plane, bool randomPos)
    {
        var placement = GetPlacement(index);
        var entrance = placement.Transform;
        var appearance = (AppearanceType)placement.appearanceType;
        if (appearance == AppearanceType.Jump_Window_1 && RandomSource.Engine.Next(0, 100) < 50)
            appearance = AppearanceType.Jump_Window_4;
        var position = entrance.Position;
        float rotation = placement.zombieRotate;
        Transform? waypoint = null;
        if (isBonus && plane != null)
        {
            position = plane.Transform.Position;
            rotation = Angles.ToEuler(Angles.LookRotation(Game.player!.Transform.Position - position)).Y;
        }
        else
        {
            waypoint = placement.GetTargetShouldBeGo();
        }
        if (randomPos)
            FindFreePosition(placement, ref position);
        return new Entrance(position, appearance, rotation, waypoint, placement.longRangeAttack);
    }

    /// <summary>Moves a position to a random free spot within the entrance. Returns whether one was found.</summary>
    static bool FindFreePosition(ZombiePlacement placement, ref Vector3 position)
    {
        var (entrance, center) = (placement.Transform, position);
        for (int triesLeft = PositionTries; triesLeft > 0; triesLeft--)
        {
            position = center + entrance.Right * RandomSource.Engine.Range(-placement.GetHalfWidth(), placement.GetHalfWidth())
                + entrance.Forward * RandomSource.Engine.Range(-placement.GetHalfLength(), placement.GetHalfLength());
            if (Game.zombilePool.OrNull()?.IsOccupied(position, SpawnClearance) != true)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Whether the entrance of a zombie is free. Others may block it because a rage slows them there, or
    /// because entrances can be next to each other.
    /// </summary>
    bool IsEntranceFree(ZombieSpawned zombie)
    {
        if (zombie.spawnImmediately || zombie.isBonus)
            return true;                            // it has been there from the start, or comes out of a plane
        switch (ZombieBase.Of(zombie.zombieType))
        {
            case ZombieCrawlCeiling:
                return CrawlRouteManager.instance.GetRoute(zombie.spawnPointIndex) is not { isValid: true } route
                    || Game.zombilePool.OrNull()?.IsOccupied(route.GetPositionOnRoute(0), SpawnClearance) != true;
            case ZombieOnRoute:
                return true;
            default:
                var placement = GetPlacement(zombie.spawnPointIndex);
                var position = placement.Transform.Position;
                bool isFree = FindFreePosition(placement, ref position);
                zombie.freePosition = isFree ? position : null;
                return isFree;
        }
    }

    ZombiePlacement GetPlacement(int index)
    {
        if (indexPositions.Count == 0)
            InitListIndex();
        return zombieSpawnPoints[indexPositions[index < zombieSpawnPoints.Length ? index : 0]].GetComponent<ZombiePlacement>()!;
    }
}
