using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The player's rage: all zombies are slowed, and the view turns from target to target by itself.
public sealed partial class Gameplay
{
    public enum eZombiesState
    {
        None = 0,
        /// <summary>The slow motion has ended. The next frame undoes it.</summary>
        Nomal = 1,
        /// <summary>A slow motion was requested.</summary>
        BeginSlow = 2,
        SlowMotion = 3,
    }

    /// <summary>
    /// Speed of the crossbow's aiming line during a rage, in metres per second. Arrows then fly almost straight.
    /// </summary>
    const float ArrowVelocityInRage = 500;

    [Runtime] public eZombiesState zombiesState;

    /// <summary>Seconds that a rage lasts, and that the view takes to turn to a new target.</summary>
    public float timePow = 5, timeChangeTarget = 0.2f;

    /// <summary>Seconds since the rage began.</summary>
    [Runtime] public float currentTimePow;

    /// <summary>The zombie that the view follows during a rage.</summary>
    [Runtime] public ZombieSpawned? target;

    /// <summary>An object thrown by the boss, while the view follows that instead.</summary>
    [Runtime] public SceneObject? stone;
    [Runtime] public Tween? tweener1;

    static bool PiercesWalls => BattleScreen?.gunConfigCur is { armorPiercing: true };

    /// <summary>Requests a rage, which begins in the next frame.</summary>
    public void SlowMotionZombies()
    {
        if (zombiesState == eZombiesState.None)
            zombiesState = eZombiesState.BeginSlow;
    }

    void UpdateRage(GPWave wave)
    {
        var player = Game.player!;
        switch (zombiesState)
        {
            case eZombiesState.BeginSlow when player.isDead() || !IsAnyZombieInSight(wave):
                break;                              // waits for a revive or for the next zombie, because most battles allow only one rage
            case eZombiesState.BeginSlow:
                (tweener1, target, stone) = (null, null, null);
                player.Immortal();
                player.PlayerPow();
                DirectionLine.velocity = ArrowVelocityInRage;
                (zombiesState, currentTimePow) = (eZombiesState.SlowMotion, 0);
                SlowMotionZombie();
                player.cameraAnim.OrNull()?.SetAnimationSpeed(RageSpeedFactor);
                break;
            case eZombiesState.SlowMotion:
                currentTimePow += Clock.Delta;
                if (currentTimePow >= timePow)
                {
                    (zombiesState, currentTimePow) = (eZombiesState.Nomal, 0);
                    DirectionLine.velocity = Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)?.arrowVelocity ?? DirectionLine.velocity;
                }
                if (!AutoFindTarget())
                    currentTimePow = timePow;
                break;
            case eZombiesState.Nomal:
                foreach (var zombie in wave.zombieList)
                    zombie.zombieBase.OrNull()?.ResumeSlowMotion();
                wave.zombileBoss?.zombieBase.OrNull()?.ResumeSlowMotion();
                if (Game.isGameEnded)
                    PauseAllZombie();                   // zombies that are left at the end of the battle stay frozen
                tweener1?.Kill();                       // the mouse controls the view again
                player.PlayerUnPow();
                currentTimePow = 0;
                BattleScreen?.BeginDisableFireEffect();
                zombiesState = eZombiesState.None;
                player.cameraAnim.OrNull()?.SetAnimationSpeed(1);
                break;
        }
    }

    /// <summary>Slows the zombies of the wave at once. <see cref="SlowMotionZombies"/> requests the whole rage.</summary>
    public void SlowMotionZombie()
    {
        if (CurrentWave is not { } wave)
            return;
        foreach (var zombie in wave.zombieList)
            zombie.zombieBase.OrNull()?.SetSlowMotion(RageSpeedFactor);
        wave.zombileBoss?.zombieBase.OrNull()?.SetSlowMotion(RageSpeedFactor);
    }

    /// <summary>
    /// Turns the view to the nearest zombie, or to an object that a boss has thrown.
    /// Returns false if there is no target left.
    /// </summary>
    public bool AutoFindTarget()
    {
        var wave = CurrentWave!;
        if (target is { isBoss: false })
        {
            FollowTarget();
        }
        else
        {
            if (HasBoss)
                FindTargetBesideBoss(wave);
            else
                FindTarget(wave);
            TurnToTarget();
        }
        if (Game.autoPlay.isAutoPlayBattle)
            AutoPlay.AutoShotWhenRage(target, stone);
        return target != null || stone != null || IsAnyZombieInSight(wave);
    }

    static bool IsAnyZombieInSight(GPWave wave) =>
        wave.zombieList.Exists(static zombie => zombie.CanBeAimedAt && !zombie.zombieBase!.isBehindWall())
        || wave.zombileBoss?.zombieBase.OrNull()?.isDead() == false;

    /// <summary>Follows a target until it is dead or no longer worth a shot.</summary>
    void FollowTarget()
    {
        if (target!.zombieBase.OrNull() is not { } zombie)
            return;
        // During its entrance, a zombie survives a deadly headshot with 1 point of head health. The view then leaves it.
        bool isHeadShot = zombie.stateManager?.currentState == ZombieState.Appear && zombie.curHeadHP == 1;
        if (!target.CanBeAimedAt || isHeadShot)
            target = null;
        else if (!Tween.IsTweening(Game.player!.Transform))
            Game.player.Transform.Forward = GetHeadPosition(zombie) - Game.player.AimOrigin;
    }

    void FindTarget(GPWave wave)
    {
        float nearest = float.PositiveInfinity;
        foreach (var zombie in wave.zombieList)
        {
            if (!IsInSight(zombie))
                continue;
            float distance = DistanceTo(zombie.zombieBase!.headCollider!.Transform);
            if (distance < nearest)
                (target, nearest) = (zombie, distance);
        }
    }

    void FindTargetBesideBoss(GPWave wave)
    {
        float nearest = float.PositiveInfinity;
        if (wave.zombileBoss is { zombieBase: { } boss } && !boss.isDead())
        {
            (target, nearest) = (wave.zombileBoss, DistanceTo(boss.Transform));
            FindNearestThrownObject(boss.stateManager?.currentState == ZombieState.Throw ? [] : boss.ThrownObjects, ref nearest);
        }
        foreach (var zombie in wave.zombieList)
        {
            if (!IsInSight(zombie))
                continue;
            float distance = DistanceTo(zombie.zombieTrans!);
            if (distance < nearest)
                (target, stone, nearest) = (zombie, null, distance);
        }
    }

    void FindNearestThrownObject(IEnumerable<SceneObject?> thrownObjects, ref float nearest)
    {
        stone = null;
        foreach (var thrown in thrownObjects)
        {
            if (thrown is not { ActiveInHierarchy: true })
                continue;
            float distance = DistanceTo(thrown.Transform);
            if (distance < nearest)
                (stone, nearest) = (thrown, distance);
        }
    }

    static bool IsInSight(ZombieSpawned zombie) => zombie.CanBeAimedAt && (PiercesWalls || !zombie.zombieBase!.isBehindWall());

    static float DistanceTo(Transform target) => Vector3.Distance(Game.player!.Transform.Position, target.Position);

    void TurnToTarget()
    {
        if (stone == null && target == null)
            return;
        var player = Game.player!;
        var aim = stone != null ? GetCenter(stone) : GetHeadPosition(target!.zombieBase!);
        tweener1?.Complete();
        tweener1 = Tween.Face(player.Transform, aim - player.AimOrigin, timeChangeTarget).With(Ease.Linear);
    }

    public static Vector3 GetHeadPosition(ZombieBase zombie) => zombie.headPart!.fastCollider!.colliderNodes[0].GetWorldCenter();

    public static Vector3 GetCenter(SceneObject thrown) =>
        thrown.GetComponentInChildren<FastCollider>()?.colliderNodes[0].GetWorldCenter() ?? thrown.Transform.Position;
}
