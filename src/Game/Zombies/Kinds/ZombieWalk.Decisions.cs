using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What the common zombie does in each step: ledges and changes of posture.</summary>
public partial class ZombieWalk
{
    const float NearWayPoint = 0.2f;

    /// <summary>Metres that a jump leads down and ahead in its clips.</summary>
    const float JumpDepth = 2.5f, JumpReach = 1.7f;

    /// <summary>
    /// Seconds in which a crawling zombie pushes itself over an edge, at one metre per
    /// second, and its tilt in degrees while it falls.
    /// </summary>
    const float ToEdge = 0.7f, Steepest = 70;

    /// <summary>Where it began to slip over an edge, and the seconds since then; null if it does not slip.</summary>
    Vector3 edge;
    float? slipping;

    /// <summary>Height of the ledge that it has left, and metres that it has to fall in addition to those in its clip.</summary>
    float ledge, deeper;

    /// <summary>Whether it has passed a ledge. After that it does not stop by itself any more.</summary>
    [Runtime] public bool justjumped;

    /// <summary>Ignores the height, because the player may stand higher.</summary>
    protected override float DistanceToAttackRange => ((Target.Transform.Position - Transform.Position) with { Y = 0 }).Length() - Target.radius;

    protected override float LongestDeath => 3.5f;

    protected override void Act(ZombieStateManager manager, float step)
    {
        if (slipping is { } seconds && manager.currentState != ZombieState.Dead)
        {
            SlipDown(seconds + step * SpeedFactor);
            return;
        }
        switch (manager.currentState)
        {
            case ZombieState.StepUpFenceAndJump:
                SetHeight(ledge - deeper * Math.Clamp(-Transform.ToLocal(FeetPosition).Y / JumpDepth, 0, 1));
                MoveBoxToFeet();
                return;
            case ZombieState.JumpEnd:
                WalkOnAfterJump(manager);
                return;
            case ZombieState.ChangeState:
                if (manager.currentStateManager == StateManagerID.Crawl)
                    Box?.Size = new Vector3(1, 2, 2);
                PauseNavigation();
                return;
            case ZombieState.Appear when isUpdateColliderWhenAppear:
                MoveBoxToFeet();
                break;
            case ZombieState.Idle when manager.prevState == ZombieState.Appear:
                SetBox(upright);
                break;
        }
        base.Act(manager, step);
    }

    protected override void Decide(ZombieStateManager manager, float step)
    {
        if (!FollowScript(manager))
            base.Decide(manager, step);
    }

    protected override void Walk(float step)
    {
        if (curWayPoint == null || explorer == null || Vector3.Distance(explorer.Position, curWayPoint.Position) >= NearWayPoint)
            base.Walk(step);
        else if (!CheckAndRotateToWayPoint(curWayPoint, step, useRigidbody: true))
            JumpDown(curWayPoint);
    }

    public override bool IsStopable() => base.IsStopable() && !justjumped && !stopbyobstacle;

    public void JumpDown(Transform wp)
    {
        if (stateManager is not { } manager)
            return;
        BeginJump(manager);
        if (wp.GetComponent<ZombieWayPoint>()?.ActionType is >= 0 and <= 1 and var action)
            animManager?.SetInteger("JumpType", (int)JumpType.JumpNow + action);
        ledge = Transform.Position.Y;
        deeper = Physics.Ray(Transform.Position + Transform.Forward * JumpReach + Vector3.UnitY, -Vector3.UnitY, out var ground, mask: GlobalLayersMask.GroundMask)
            ? ledge - ground.Point.Y - JumpDepth
            : 0;
    }

    void BeginJump(ZombieStateManager manager)
    {
        manager.SetLock(AnimLock.Disappear);
        manager.currentState = ZombieState.StepUpFenceAndJump;
        animManager?.SetInteger("CurrentStatus", (int)ZombieState.StepUpFenceAndJump);
        navAgent?.Enabled = false;
        PauseNavigation();
    }

    /// <summary>Makes it jump or slip into the hole at which it has arrived.</summary>
    protected override void Escape()
    {
        if (stateManager is not { } manager)
        {
            base.Escape();
            return;
        }
        SetRotation(Angles.Look((CurTargetPos - Transform.Position) with { Y = 0 }), useRigidbody: true);
        if (isCrawl())
        {
            (edge, slipping) = (Transform.Position, 0);
            navAgent?.Enabled = false;
            PauseNavigation();
            Move();
            return;
        }
        BeginJump(manager);
        animManager?.SetInteger("JumpType", (int)JumpType.JumpNow);
        (ledge, deeper) = (Transform.Position.Y, 0);
    }

    void SlipDown(float seconds)
    {
        slipping = seconds;
        float falling = Math.Max(0, seconds - ToEdge);
        var towards = (CurTargetPos - edge) with { Y = 0 };
        var way = Vector3.Normalize(towards) * Math.Min(seconds, towards.Length());
        SetRotation(Angles.Look(towards) * Angles.ToRotation(new Vector3(Steepest * MathfEx.Smooth(seconds / ToEdge / 2), 0, 0)), useRigidbody: true);
        SetPosition(edge + way + Physics.Gravity * (falling * falling / 2), useRigidbody: true);
        if (edge.Y - Transform.Position.Y > JumpDepth)
            FinishEscape();
    }

    /// <summary>
    /// Called when a jump has landed. Moves the object and the explorer to the feet,
    /// and leaves the visible body where it is.
    /// </summary>
    public void JumpEndTransform()
    {
        if (hasEscape)
        {
            FinishEscape();
            return;
        }
        var landed = FeetPosition;
        var skeleton = Transform.Find("Bip001");
        var seen = skeleton?.Position;
        Transform.Position = landed;
        explorer.OrNull()?.Position = landed;
        if (seen is { } place)
            skeleton!.Position = place;
        curWayPoint = null;
    }

    void WalkOnAfterJump(ZombieStateManager manager)
    {
        justjumped = true;
        manager.currentState = ZombieState.Move;
        animManager?.SetInteger("CurrentStatus", (int)ZombieState.Move);
        if (navAgent is { } agent)
        {
            agent.Enabled = true;
            agent.Destination = ShuffledDestination();
        }
        ResumeNavigation();
        SetBox(upright);
    }
}
