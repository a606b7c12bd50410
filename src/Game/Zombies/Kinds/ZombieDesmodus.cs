using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A bat. It flies to the player and bites, and from then on stays around the player's head.</summary>
public class ZombieDesmodus : ZombieOnRoute
{
    /// <summary>What it does after the end of its route.</summary>
    public enum MOVE_SUBSTATE { IDLE = 0, FOLLOW = 1, AVOID = 2 }

    /// <summary>Minimum and maximum distance to the player in metres for a bite, and the distance to which it flees.</summary>
    const float Nearest = 2.5f, Farthest = 3, Fled = 5;

    /// <summary>
    /// Seconds until it follows a player who has moved away, and its speed from then on, as a fraction of that on its route.
    /// </summary>
    const float Hesitation = 3, Pace = 0.5f;

    /// <summary>
    /// Positions of bats while they bite, in degrees to the side and up from the player's default view: above the zombies in
    /// front of the player, and low enough to be aimed at. Each bat has its own, as long as there are enough.
    /// </summary>
    static readonly Vector2[] places = [new(0, 10), new(-39, 10), new(39, 10), new(-20, 27), new(20, 27), new(-48, 27), new(48, 27)];

    /// <summary>Fraction of its route after which it turns off to its own position.</summary>
    const float TurnsOff = 0.5f;

    /// <summary>How fast it turns to where it wants to look, as a rate per second.</summary>
    const float TurnPace = 8;

    /// <summary>Index into <see cref="places"/>; -1 until it has chosen one.</summary>
    int place;

    [Runtime] public float idleDelayCounter;
    [Runtime] public MOVE_SUBSTATE moveSubstate;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Desmodus;

    public override bool Flies => true;

    protected override float DistanceToAttackRange => PlayerObject is { } player ? Vector3.Distance(player.Transform.Position, Transform.Position) - Farthest : 0;

    protected override RagdollBoneType Bones => RagdollBoneType.Desmodus;

    protected override bool IsThrownBy(GunType gunType) => gunType == GunType.ShotGun;

    /// <summary>Larger than for other zombies, because nothing holds a bat in the air.</summary>
    protected override (float Usual, float Slowed) RagdollForce => (6000, 600);

    public void SetRoute(int index) => route = FlyRouteManager.instance.GetRoute(index);

    public override void EnterBattle(Gameplay battle, ZombieSpawned wish, SceneObject? plane)
    {
        SetRoute(wish.spawnPointIndex);
        base.EnterBattle(battle, wish, plane);
    }

    public override void CacheStateManager() => SetStateManager<ZombieDesmodusStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        (idleDelayCounter, moveSubstate, place) = (0, MOVE_SUBSTATE.IDLE, -1);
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
        if (routeFactor < TurnsOff)
            base.Advance(seconds);
        else if (routeFactor < 1)
            TurnOff(seconds);
        else if (PlayerObject is { } player)
            Hover(player.Transform.Position, seconds);
    }

    /// <summary>
    /// Leads the bat from its route to its own position. All routes through the air end in
    /// the same point, wherever the player stands.
    /// </summary>
    void TurnOff(float seconds)
    {
        if (Game.player.OrNull() is not { } player || route is not { isValid: true } way)
            return;
        if (place < 0)
            place = Enumerable.Range(0, places.Length).MinBy(BatsAt);
        base.Advance(seconds);
        var (aside, up) = (places[place].X + player.PlayerRotationDefaltY, places[place].Y);
        var own = player.Transform.Position + Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(-up, aside, 0))) * ((Nearest + Farthest) / 2);
        Transform.Position += (own - way.GetPositionOnRoute(1)) * MathfEx.Smooth((routeFactor - TurnsOff) / (1 - TurnsOff));
    }

    static int BatsAt(int place) =>
        Game.zombilePool.OrNull()?.zombiesSpawned.Count(other => other is ZombieDesmodus { isDeadAlready: false, HasEnteredBattle: true } bat && bat.place == place) ?? 0;

    void LookTo(Vector3 way, float seconds) =>
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.Look(way), Math.Min(1, seconds * TurnPace));

    void Hover(Vector3 player, float seconds)
    {
        float distance = Vector3.Distance(player, Transform.Position);
        if (moveSubstate == MOVE_SUBSTATE.IDLE)
            OnPlayerReached();                      // ice or slow motion may have delayed its first bite
        else if (moveSubstate == MOVE_SUBSTATE.AVOID)
        {
            LookTo(Transform.Position - player, seconds);
            if (distance < Fled)
                Fly(Transform.Position - Level(player), seconds);
            else
                (idleDelayCounter, moveSubstate) = (0, MOVE_SUBSTATE.FOLLOW);
        }
        else if (moveSubstate == MOVE_SUBSTATE.FOLLOW && idleDelayCounter > 0)
            idleDelayCounter -= seconds;
        else if (moveSubstate == MOVE_SUBSTATE.FOLLOW)
        {
            LookTo(player - Transform.Position, seconds);
            if (distance > Farthest)
                Fly(Level(player) - Transform.Position, seconds);
            else
            {
                targetReached = true;
                OnPlayerReached();
            }
        }
    }

    /// <summary>Returns the position of the player at the height of the bat.</summary>
    Vector3 Level(Vector3 player) => player with { Y = Transform.Position.Y };

    void Fly(Vector3 way, float seconds)
    {
        float length = way.Length();
        if (length > 0)
            Transform.Position += way * (moveSpeed * Pace * seconds / length);
    }

    /// <summary>Follows a player who moves away, and backs off from one who comes too close.</summary>
    void KeepDistance(Vector3 player, float seconds)
    {
        LookTo(player - Transform.Position, seconds);
        float distance = Vector3.Distance(player, Transform.Position);
        if (distance is >= Nearest and <= Farthest)
            return;
        (moveSubstate, targetReached) = (distance < Nearest ? MOVE_SUBSTATE.AVOID : MOVE_SUBSTATE.FOLLOW, false);
        if (distance > Farthest)
            idleDelayCounter = Hesitation;
        Idle();
    }

    public override void OnPlayerReached()
    {
        if (stateManager?.IsLock() == false && IsSafeToChangeState() && PlayerObject is { } player)
            Attack(player);
    }
}
