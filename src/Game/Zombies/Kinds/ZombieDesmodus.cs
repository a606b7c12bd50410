using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A bat. It flies to the player and bites, and from then on stays around the player's head.</summary>
public class ZombieDesmodus : ZombieOnRoute
{
    /// <summary>What it does after the end of its route.</summary>
    public enum MOVE_SUBSTATE { IDLE = 0, FOLLOW = 1, AVOID = 2 }

    /// <summary>Minimum and maximum distance to the player in metres for a bite, and the distance to which it flees.</summary>
    const float MinBiteDistance = 2.5f, MaxBiteDistance = 3, FleeDistance = 5;

    /// <summary>
    /// Seconds until it follows a player who has moved away, and its speed from then on, as a fraction of that on its route.
    /// </summary>
    const float FollowDelaySeconds = 3, HoverSpeedFactor = 0.5f;

    /// <summary>
    /// Positions of bats while they bite, in degrees to the side and up from the player's default view: above the zombies in
    /// front of the player, and low enough to be aimed at. Each bat has its own, as long as there are enough.
    /// </summary>
    static readonly Vector2[] bitePositions = [new(0, 10), new(-39, 10), new(39, 10), new(-20, 27), new(20, 27), new(-48, 27), new(48, 27)];

    /// <summary>Fraction of its route after which it turns off to its own position.</summary>
    const float RouteExitFraction = 0.5f;

    /// <summary>How fast it turns to where it wants to look, as a rate per second.</summary>
    const float TurnRate = 8;

    /// <summary>Index into <see cref="bitePositions"/>; -1 until it has chosen one.</summary>
    int positionIndex;

    /// <summary>Seconds until it follows the player.</summary>
    [Runtime] public float idleDelayCounter;
    [Runtime] public MOVE_SUBSTATE moveSubstate;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Desmodus;

    public override bool Flies => true;

    protected override float DistanceToAttackRange =>
        PlayerObject is { } player ? Vector3.Distance(player.Transform.Position, Transform.Position) - MaxBiteDistance : 0;

    protected override RagdollBoneType RagdollType => RagdollBoneType.Desmodus;

    protected override bool IsThrownBy(GunType gunType) => gunType == GunType.ShotGun;

    /// <summary>Larger than for other zombies, because nothing holds a bat in the air.</summary>
    protected override (float Normal, float SlowMotion) RagdollForce => (6000, 600);

    public void SetRoute(int index) => route = FlyRouteManager.instance.GetRoute(index);

    public override void EnterBattle(Gameplay battle, ZombieSpawned spawn, SceneObject? plane)
    {
        SetRoute(spawn.spawnPointIndex);
        base.EnterBattle(battle, spawn, plane);
    }

    public override void CacheStateManager() => SetStateManager<ZombieDesmodusStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        (idleDelayCounter, moveSubstate, positionIndex) = (0, MOVE_SUBSTATE.IDLE, -1);
        if (OwnCollider is BoxCollider box)
            (box.Center, box.Size) = Transform.LocalScale.X > 1
                ? (new Vector3(0, 0.25f, 0), new Vector3(1, 0.6f, 1.5f))
                : (new Vector3(0, 0.1f, 0.7f), new Vector3(1, 0.8f, 2.6f));
    }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (manager.currentState == ZombieState.Attack && PlayerObject is { } player)
            KeepDistance(player.Transform.Position, seconds);
        else
            base.Act(manager, seconds);
    }

    protected override void Advance(float seconds)
    {
        if (routeFactor < RouteExitFraction)
            base.Advance(seconds);
        else if (routeFactor < 1)
            FlyToBitePosition(seconds);
        else if (PlayerObject is { } player)
            Hover(player.Transform.Position, seconds);
    }

    /// <summary>
    /// Leads the bat from its route to its own position. All routes through the air end in
    /// the same point, wherever the player stands.
    /// </summary>
    void FlyToBitePosition(float seconds)
    {
        if (Game.player.OrNull() is not { } player || route is not { isValid: true } validRoute)
            return;
        if (positionIndex < 0)
            positionIndex = Enumerable.Range(0, bitePositions.Length).MinBy(CountBatsAt);
        base.Advance(seconds);
        var (yaw, pitch) = (bitePositions[positionIndex].X + player.PlayerRotationDefaltY, bitePositions[positionIndex].Y);
        var direction = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(-pitch, yaw, 0)));
        var target = player.Transform.Position + direction * ((MinBiteDistance + MaxBiteDistance) / 2);
        Transform.Position += (target - validRoute.GetPositionOnRoute(1)) * MathfEx.Smooth((routeFactor - RouteExitFraction) / (1 - RouteExitFraction));
    }

    static int CountBatsAt(int index) =>
        Game.zombilePool.OrNull()?.zombiesSpawned.OfType<ZombieDesmodus>()
            .Count(bat => !bat.isDeadAlready && bat.HasEnteredBattle && bat.positionIndex == index) ?? 0;

    void TurnTo(Vector3 direction, float seconds) =>
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(direction), Math.Min(1, seconds * TurnRate));

    void Hover(Vector3 playerPosition, float seconds)
    {
        float distance = Vector3.Distance(playerPosition, Transform.Position);
        if (moveSubstate == MOVE_SUBSTATE.IDLE)
            OnPlayerReached();                      // ice or slow motion may have delayed its first bite
        else if (moveSubstate == MOVE_SUBSTATE.AVOID)
        {
            TurnTo(Transform.Position - playerPosition, seconds);
            if (distance < FleeDistance)
                Fly(Transform.Position - Level(playerPosition), seconds);
            else
                (idleDelayCounter, moveSubstate) = (0, MOVE_SUBSTATE.FOLLOW);
        }
        else if (moveSubstate == MOVE_SUBSTATE.FOLLOW && idleDelayCounter > 0)
            idleDelayCounter -= seconds;
        else if (moveSubstate == MOVE_SUBSTATE.FOLLOW)
        {
            TurnTo(playerPosition - Transform.Position, seconds);
            if (distance > MaxBiteDistance)
                Fly(Level(playerPosition) - Transform.Position, seconds);
            else
            {
                targetReached = true;
                OnPlayerReached();
            }
        }
    }

    /// <summary>Returns the position of the player at the height of the bat.</summary>
    Vector3 Level(Vector3 playerPosition) => playerPosition with { Y = Transform.Position.Y };

    void Fly(Vector3 direction, float seconds)
    {
        float length = direction.Length();
        if (length > 0)
            Transform.Position += direction * (moveSpeed * HoverSpeedFactor * seconds / length);
    }

    /// <summary>Follows a player who moves away, and backs off from one who comes too close.</summary>
    void KeepDistance(Vector3 playerPosition, float seconds)
    {
        TurnTo(playerPosition - Transform.Position, seconds);
        float distance = Vector3.Distance(playerPosition, Transform.Position);
        if (distance is >= MinBiteDistance and <= MaxBiteDistance)
            return;
        (moveSubstate, targetReached) = (distance < MinBiteDistance ? MOVE_SUBSTATE.AVOID : MOVE_SUBSTATE.FOLLOW, false);
        if (distance > MaxBiteDistance)
            idleDelayCounter = FollowDelaySeconds;
        Idle();
    }

    public override void OnPlayerReached()
    {
        if (stateManager?.IsLock() == false && IsSafeToChangeState() && PlayerObject is { } player)
            Attack(player);
    }
}
