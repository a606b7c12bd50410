using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A bat: it comes through the air, bites, and from then on keeps about the player's head.</summary>
public class ZombieDesmodus : ZombieOnRoute
{
    /// <summary>What it does once its way is behind it.</summary>
    public enum MOVE_SUBSTATE { IDLE = 0, FOLLOW = 1, AVOID = 2 }

    /// <summary>It bites from between these two distances, and flees this far.</summary>
    const float Nearest = 2.5f, Farthest = 3, Fled = 5;

    /// <summary>Seconds until it comes after a player who went away, and how fast against its way here.</summary>
    const float Hesitation = 3, Pace = 0.5f;

    [Runtime] public float idleDelayCounter;
    [Runtime] public MOVE_SUBSTATE moveSubstate;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Desmodus;

    public override bool Flies => true;

    protected override float WayToPlayer => PlayerObject is { } player ? Vector3.Distance(player.Transform.Position, Transform.Position) - Farthest : 0;

    protected override RagdollBoneType Bones => RagdollBoneType.Desmodus;

    protected override bool IsThrownBy(GunType gunType) => gunType == GunType.ShotGun;

    /// <summary>Nothing holds it in the air.</summary>
    protected override (float Usual, float Slowed) FallForce => (6000, 600);

    public void SetRoute(int index) => route = FlyRouteManager.instance.GetRoute(index);

    public override void ComeIn(Gameplay battle, ZombieSpawned wish, SceneObject? plane)
    {
        SetRoute(wish.spawnPointIndex);
        base.ComeIn(battle, wish, plane);
    }

    public override void CacheStateManager() => SetStateManager<ZombieDesmodusStateManager>();

    protected override void BeginLife()
    {
        base.BeginLife();
        (idleDelayCounter, moveSubstate) = (0, MOVE_SUBSTATE.IDLE);
        if (OwnCollider is BoxCollider box)
            (box.Center, box.Size) = Transform.LocalScale.X > 1
                ? (new Vector3(0, 0.25f, 0), new Vector3(1, 0.6f, 1.5f))
                : (new Vector3(0, 0.1f, 0.7f), new Vector3(1, 0.8f, 2.6f));
    }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (manager.currentState == ZombieState.Attack && PlayerObject is { } player)
            KeepDistance(player.Transform.Position);
        else
            base.Act(manager, seconds);
    }

    protected override void Advance(float seconds)
    {
        if (routeFactor < 1)
            base.Advance(seconds);
        else if (PlayerObject is { } player)
            Hover(player.Transform.Position, seconds);
    }

    void Hover(Vector3 player, float seconds)
    {
        float distance = Vector3.Distance(player, Transform.Position);
        if (moveSubstate == MOVE_SUBSTATE.IDLE)
            OnPlayerReached();                      // ice or a slow motion may have held back its first bite
        else if (moveSubstate == MOVE_SUBSTATE.AVOID)
        {
            Transform.Forward = Transform.Position - player;
            if (distance < Fled)
                Fly(Transform.Position - Level(player), seconds);
            else
                (idleDelayCounter, moveSubstate) = (0, MOVE_SUBSTATE.FOLLOW);
        }
        else if (moveSubstate == MOVE_SUBSTATE.FOLLOW && idleDelayCounter > 0)
            idleDelayCounter -= seconds;
        else if (moveSubstate == MOVE_SUBSTATE.FOLLOW)
        {
            Transform.Forward = player - Transform.Position;
            if (distance > Farthest)
                Fly(Level(player) - Transform.Position, seconds);
            else
            {
                targetReached = true;
                OnPlayerReached();
            }
        }
    }

    /// <summary>Straight ahead of it, on its own height.</summary>
    Vector3 Level(Vector3 player) => player with { Y = Transform.Position.Y };

    void Fly(Vector3 way, float seconds)
    {
        float length = way.Length();
        if (length > 0)
            Transform.Position += way * (moveSpeed * Pace * seconds / length);
    }

    /// <summary>The player walks about: it comes after him, and does not let him come too near.</summary>
    void KeepDistance(Vector3 player)
    {
        Transform.Forward = player - Transform.Position;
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
            Attack(player, ZombieModel.Desmodus);
    }
}
