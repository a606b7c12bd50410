using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Puts a zombie on the field, each kind in its own way.</summary>
public sealed partial class Gameplay
{
    /// <summary>What slows zombies during the rage and the tutorial's talk.</summary>
    const float RageSlowness = 0.02f, TalkSlowness = 0.01f;

    /// <summary>Metres that somebody needs to himself where he comes in, and seconds that he waits for them: not everybody walks on.</summary>
    public const float RoomToEnter = 1.6f;
    const float LongestWait = 8;

    /// <summary>Spots that are looked at in a wide entrance.</summary>
    const int Spots = 6;

    /// <summary>On the field: not yet gone, dead or alive.</summary>
    [Runtime] public int currZombieActive;

    /// <summary>Entered and, in battles with a boss, not dead.</summary>
    [Runtime] public int currZombieAlive;
    [Runtime] public Dictionary<ZombieModel, int> activeZombieCounts = [];

    /// <summary>Where and how somebody comes in.</summary>
    /// <param name="Rotation">Degrees about the vertical.</param>
    /// <param name="Waypoint">A ledge to pass before going for the player.</param>
    public readonly record struct Entrance(Vector3 Position, AppearanceType Appearance, float Rotation, Transform? Waypoint, bool LongRangeAttack);

    /// <summary>Brings those of the first wave who stand there when the battle begins.</summary>
    public void SpawnZombieImmediately()
    {
        if (Game.Mode.HasTargets)
        {
            CallActiveObjectImmediately();
            return;
        }
        foreach (var zombie in gamePlayWaves[0].zombieList)
            if (zombie.spawnImmediately)
                SpawnZombie(zombie, 0, null);
    }

    /// <param name="wave">-1 is the current one.</param>
    /// <param name="plane">Out of which a bonus zombie comes.</param>
    public void SpawnZombie(ZombieSpawned zom, int wave, SceneObject? plane)
    {
        gamePlayWaves[wave == -1 ? currWaveBattle : wave].remainZombie--;
        if (zom.zombieTrans == null)
            GiveCountedBody(zom);
        if (Enter(zom, plane))
            return;
        totalZombie--;                              // who can never come must not be waited for
        EndClearedWave();
    }

    /// <summary>Counts somebody in and starts him; false when nobody came.</summary>
    bool Enter(ZombieSpawned zom, SceneObject? plane)
    {
        if (zom.zombieBase == null)
        {
            Log.Error($"A {zom.zombieType} ({zom.zombieId}) cannot enter");
            return false;
        }
        StartZombieType(zom, zom.zombieBase, plane);
        currZombieActive++;
        currZombieAlive++;
        activeZombieCounts[zom.zombieType] = activeZombieCounts.GetValueOrDefault(zom.zombieType) + 1;
        return true;
    }

    void StartZombieType(ZombieSpawned zom, ZombieBase zombie, SceneObject? plane)
    {
        zombie.Transform.Position = ZOMBIE_HIDDEN_PLACE;
        zombie.SetOriginalSpeed(zom.zombieMoveSpeed);
        zombie.ComeIn(this, zom, plane);
        zombie.SetHighlightColor(zom.highlightColor);
        zombie.SetBaseScore(zom.baseScore);
        StartRoutine(Announce(zombie));
        Screens.radaController.OrNull()?.rada.OrNull()?.CreateRadaEffect(zombie.Transform);
    }

    /// <summary>Heard from where it comes in: it stands there some frames later.</summary>
    static IEnumerator<Wait> Announce(ZombieBase zombie)
    {
        yield return Wait.Until(() => zombie == null || zombie.IsOnField);
        if (zombie != null)
            SoundManager.instance.ZombieAppear(zombie.ZOMBIE_TYPE, zombie.Transform.Position);
    }

    /// <summary>Slows a zombie that comes while the others are slow, or stand still. The last reason to do so wins.</summary>
    internal void SlowDown(ZombieBase zombie)
    {
        if (zombiesState == eZombiesState.SlowMotion)
            zombie.SetSlowMotion(RageSlowness);
        if (QTutorialManager.isSlowMotion)
            zombie.SetSlowMotion(TalkSlowness);
        if (ReviveUI.isNeedPauseZB || Game.isGameEnded)
            zombie.SetSlowMotion(0);
    }

    /// <param name="randomPos">Anywhere within the size of the place.</param>
    public Entrance getPositionComing(int index, bool isBonus, SceneObject? plane, bool randomPos)
    {
        var placement = PlacementOf(index);
        var place = placement.Transform;
        var appearance = (AppearanceType)placement.appearanceType;
        if (appearance == AppearanceType.Jump_Window_1 && RandomSource.Engine.Next(0, 100) < 50)
            appearance = AppearanceType.Jump_Window_4;
        var position = place.Position;
        float rotation = placement.zombieRotate;
        Transform? waypoint = null;
        if (isBonus && plane != null)
        {
            position = plane.Transform.Position;
            rotation = Angles.ToEuler(Angles.Look(Game.player!.Transform.Position - position)).Y;
        }
        else
        {
            waypoint = placement.GetTargetShouldBeGo();
        }
        if (randomPos)
            FindRoom(placement, ref position);
        return new Entrance(position, appearance, rotation, waypoint, placement.longRangeAttack);
    }

    /// <summary>Moves a position to anywhere within the size of the entrance, if it can be to where nobody stands; answers whether it could.</summary>
    static bool FindRoom(ZombiePlacement placement, ref Vector3 position)
    {
        var (place, middle) = (placement.Transform, position);
        for (int left = Spots; left > 0; left--)
        {
            position = middle + place.Right * RandomSource.Engine.Range(-placement.GetHalfWidth(), placement.GetHalfWidth())
                + place.Forward * RandomSource.Engine.Range(-placement.GetHalfLength(), placement.GetHalfLength());
            if (Game.zombilePool.OrNull()?.IsTaken(position, RoomToEnter) != true)
                return true;
        }
        return false;
    }

    /// <summary>Whether nobody is still where somebody is to come in: a rage holds them there, and ways in may lie side by side.</summary>
    bool IsWayFree(ZombieSpawned zombie)
    {
        if (zombie.spawnImmediately || zombie.isBonus)
            return true;                            // he has stood there from the beginning, or comes out of a plane
        switch (ZombieBase.Of(zombie.zombieType))
        {
            case ZombieCrawlCeiling:
                return CrawlRouteManager.instance.GetRoute(zombie.spawnPointIndex) is not { isValid: true } route
                    || Game.zombilePool.OrNull()?.IsTaken(route.GetPositionOnRoute(0), RoomToEnter) != true;
            case ZombieOnRoute:
                return true;
            default:
                var placement = PlacementOf(zombie.spawnPointIndex);
                var position = placement.Transform.Position;
                bool isFree = FindRoom(placement, ref position);
                zombie.room = isFree ? position : null;
                return isFree;
        }
    }

    ZombiePlacement PlacementOf(int index)
    {
        if (indexPositions.Count == 0)
            InitListIndex();
        return zombieSpawnPoints[indexPositions[index < zombieSpawnPoints.Length ? index : 0]].GetComponent<ZombiePlacement>()!;
    }
}
