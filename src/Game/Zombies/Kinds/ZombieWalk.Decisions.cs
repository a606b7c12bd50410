using System.Numerics;
using Morvane.Engine;

namespace QProject;

// What the common zombie does in each step: ledges and changes of posture.
public partial class ZombieWalk
{
    /// <summary>Distance in metres at which it has reached a ledge.</summary>
    const float WayPointDistance = 0.2f;

    /// <summary>Metres that the jump clips move the body down.</summary>
    const float JumpDepth = 2.5f;

    /// <summary>Metres that the jump clips move the body forwards.</summary>
    const float JumpReach = 1.7f;

    /// <summary>Speed at which a crawling zombie slips over an edge, in metres per second.</summary>
    const float SlipSpeed = 1;

    /// <summary>Seconds that it slips before it begins to fall.</summary>
    const float SecondsToEdge = 0.7f;

    /// <summary>Maximum tilt in degrees while it falls.</summary>
    const float MaxFallTilt = 70;

    /// <summary>Where it began to slip over an edge.</summary>
    Vector3 edgePosition;

    /// <summary>Seconds since then; null if it does not slip.</summary>
    float? slipSeconds;

    /// <summary>Height of the ledge that it has left.</summary>
    float ledgeHeight;

    /// <summary>Metres that it has to fall in addition to <see cref="JumpDepth"/>.</summary>
    float extraDepth;

    /// <summary>Whether it has passed a ledge. After that it does not stop by itself any more.</summary>
    [Runtime] public bool justjumped;

    /// <summary>Ignores the height, because the player may stand higher.</summary>
    protected override float DistanceToAttackRange => ((Target.Transform.Position - Transform.Position) with { Y = 0 }).Length() - Target.radius;

    protected override float MaxDeathSeconds => 3.5f;

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        if (slipSeconds is { } slipTime && manager.currentState != ZombieState.Dead)
        {
            SlipDown(slipTime + seconds * SpeedFactor);
            return;
        }
        switch (manager.currentState)
        {
            case ZombieState.StepUpFenceAndJump:
                // While the clip lowers the feet by JumpDepth, the object sinks by the rest of the height.
                SetHeight(ledgeHeight - extraDepth * Math.Clamp(-Transform.ToLocal(FeetPosition).Y / JumpDepth, 0, 1));
                MoveBoxToFeet();
                return;
            case ZombieState.JumpEnd:
                WalkOnAfterJump(manager);
                return;
            case ZombieState.ChangeState:
                if (manager.currentStateManager == StateManagerID.Crawl)
                    Box?.Size = crawling;
                PauseNavigation();
                return;
            case ZombieState.Appear when isUpdateColliderWhenAppear:
                MoveBoxToFeet();
                break;
            case ZombieState.Idle when manager.prevState == ZombieState.Appear:
                SetBox(upright);
                break;
        }
        base.Act(manager, seconds);
    }

    protected override void Decide(ZombieStateManager manager, float seconds)
    {
        if (!FollowScript(manager))
            base.Decide(manager, seconds);
    }

    protected override void Walk(float seconds)
    {
        if (curWayPoint == null || explorer == null || Vector3.Distance(explorer.Position, curWayPoint.Position) >= WayPointDistance)
            base.Walk(seconds);
        else if (!CheckAndRotateToWayPoint(curWayPoint, seconds, useRigidbody: true))
            JumpDown(curWayPoint);
    }

    public override bool IsStopable() => base.IsStopable() && !justjumped && !stopbyobstacle;

    public void JumpDown(Transform wp)
    {
        if (stateManager is not { } manager)
            return;
        StartJump(manager);
        // The action of a ledge is the type of jump, counted from 0.
        if (wp.GetComponent<ZombieWayPoint>()?.ActionType is >= 0 and <= 1 and var action)
            animManager?.SetInteger("JumpType", (int)JumpType.JumpNow + action);
        ledgeHeight = Transform.Position.Y;
        var aboveLanding = Transform.Position + Transform.Forward * JumpReach + Vector3.UnitY;
        extraDepth = Physics.Raycast(aboveLanding, -Vector3.UnitY, out var ground, mask: GlobalLayersMask.GroundMask)
            ? ledgeHeight - ground.Point.Y - JumpDepth
            : 0;
    }

    void StartJump(ZombieStateManager manager)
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
        SetRotation(Angles.LookRotation((CurTargetPos - Transform.Position) with { Y = 0 }), useRigidbody: true);
        if (isCrawl())
        {
            (edgePosition, slipSeconds) = (Transform.Position, 0);
            navAgent?.Enabled = false;
            PauseNavigation();
            Move();
            return;
        }
        StartJump(manager);
        animManager?.SetInteger("JumpType", (int)JumpType.JumpNow);
        (ledgeHeight, extraDepth) = (Transform.Position.Y, 0);
    }

    void SlipDown(float seconds)
    {
        slipSeconds = seconds;
        float fallSeconds = Math.Max(0, seconds - SecondsToEdge);
        var targetOffset = (CurTargetPos - edgePosition) with { Y = 0 };
        var slideOffset = Vector3.Normalize(targetOffset) * Math.Min(seconds * SlipSpeed, targetOffset.Length());
        float tilt = MaxFallTilt * MathfEx.Smooth(seconds / SecondsToEdge / 2);         // half of it at the edge
        SetRotation(Angles.LookRotation(targetOffset) * Angles.ToRotation(new Vector3(tilt, 0, 0)), useRigidbody: true);
        SetPosition(edgePosition + slideOffset + Physics.Gravity * (fallSeconds * fallSeconds / 2), useRigidbody: true);
        if (edgePosition.Y - Transform.Position.Y > JumpDepth)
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
        var landingPosition = FeetPosition;
        var skeleton = Transform.Find("Bip001");
        var skeletonPosition = skeleton?.Position;
        Transform.Position = landingPosition;
        explorer.OrNull()?.Position = landingPosition;
        if (skeletonPosition is { } position)
            skeleton!.Position = position;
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
