using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// A zombie that walks by path finding. An invisible explorer walks ahead and avoids walls and other zombies; the body
/// follows it. Where the zombie stands still, the explorer is an obstacle for all others.
/// </summary>
public abstract partial class ZombieWalkingBase : ZombieBase
{
    /// <summary>Speed of the body as a factor of the explorer's, so that the body can catch up.</summary>
    const float BodySpeedFactor = 1.5f;

    /// <summary>Maximum distance in metres to the nearest floor: from the explorer, and from a zombie that spawns.</summary>
    const float MaxMeshOffset = 0.1f, MaxStartOffset = 1;

    /// <summary>Maximum rotation of the body in degrees per second.</summary>
    const float TurnSpeed = 240;

    /// <summary>The invisible object that finds the path. The body follows it.</summary>
    [Runtime] public Transform? explorer;
    [Runtime] public NavigationAgent? navAgent;
    [Runtime] public NavigationObstacle? navObstacle;
    [Runtime] public bool isNavMoving;

    /// <summary>A ledge from which it jumps before it walks to the player; null for none.</summary>
    [Runtime] public Transform? curWayPoint;

    /// <summary>Whether an obstacle holds it up. Until that is down, the zombie does not stop by itself.</summary>
    [Runtime] public bool stopbyobstacle;

    RigidBody? body;
    Vector3 lastStridePosition;

    public virtual float STOPPING_DISTANCE => 0.01f;

    public virtual float ANGULARSPEED => 120;

    public abstract float AGENT_HEIGHT { get; }

    public abstract float AGENT_RADIUS { get; }

    /// <summary>The lower the number, the more other zombies step aside.</summary>
    public abstract int AGENT_PRIORITY { get; }

    /// <summary>Metres by which zombies on all fours are longer than the agent's radius, at the front and at the back.</summary>
    protected virtual float ExtraLength => 0;

    protected static TargetPositionZombie Target => TargetPositionZombie.instance;

    protected static SceneObject? PlayerObject => Game.player.OrNull()?.SceneObject;

    public void SetWayPoint(Transform? t) => curWayPoint = t;

    /// <summary>Sets the destination of its explorer.</summary>
    public abstract void ChooseDestination();

    /// <summary>Spawns an explorer on the floor below the zombie.</summary>
    public virtual void InitNavigation()
    {
        if (Game.explorerPool.OrNull() is not { } pool || Game.explorerPrefab.OrNull() is not { } template)
            return;
        NavigationGrid.FindNearest(Transform.Position, MaxStartOffset, out var start);
        explorer = pool.Spawn(template, start, Transform.Rotation).Transform;
        (navAgent, navObstacle) = (explorer.GetComponent<NavigationAgent>()!, explorer.GetComponent<NavigationObstacle>()!);
        (navAgent.Radius, navAgent.Height, navAgent.Length, navAgent.Priority) = (AGENT_RADIUS, AGENT_HEIGHT, ExtraLength, AGENT_PRIORITY);
        navAgent.AngularSpeed = ANGULARSPEED;
        (navObstacle.Radius, navObstacle.Height, navObstacle.Enabled) = (AGENT_RADIUS, AGENT_HEIGHT, false);
        navAgent.Enabled = true;
        navAgent.IsStopped = false;
        ChooseDestination();
        navAgent.IsStopped = true;                  // until the zombie starts to walk
        isNavMoving = false;
    }

    /// <summary>Returns false if the agent already has about this speed.</summary>
    public virtual bool SetNavigationMaxSpeed(float maxSpeed)
    {
        if (navAgent is not { } agent || MathF.Abs(agent.Speed - maxSpeed) < 0.001f)
            return false;
        (agent.Speed, agent.Acceleration) = (maxSpeed, 2 * maxSpeed);
        float speed = agent.Velocity.Length();
        if (speed > maxSpeed)
            agent.Velocity *= maxSpeed / speed;
        agent.Radius = AGENT_RADIUS;
        return true;
    }

    public virtual void PauseNavigation()
    {
        if (!isNavMoving || explorer is not { SceneObject.ActiveInHierarchy: true } || navAgent is not { Enabled: true } agent || !IsOnNavMesh())
            return;
        agent.IsStopped = true;
        agent.Velocity = Vector3.Zero;
        isNavMoving = false;
    }

    public virtual void ResumeNavigation()
    {
        if (isNavMoving || explorer == null || navAgent is not { } agent)
            return;
        navObstacle!.Enabled = false;
        bool isActive = explorer!.SceneObject.ActiveInHierarchy;
        if (isActive && (agent.Enabled || IsOnNavMesh()))
        {
            agent.Enabled = true;
            agent.IsStopped = false;
            isNavMoving = true;
        }
        if (isActive && agent is { Enabled: true, HasPath: false })
            ChooseDestination();
    }

    /// <summary>Makes it stand where it is, so that the others walk around it.</summary>
    public void StopNavigation()
    {
        navAgent?.Enabled = false;
        navObstacle?.Enabled = true;
        isNavMoving = false;
    }

    public bool IsOnNavMesh() => explorer != null && NavigationGrid.FindNearest(explorer.Position, MaxMeshOffset, out _);

    /// <summary>Whether the explorer is ahead of the body.</summary>
    public bool IsMovable() => navAgent is { Enabled: true }
        && Vector3.DistanceSquared(Transform.Position, explorer!.Position) > STOPPING_DISTANCE * STOPPING_DISTANCE;

    /// <summary>Matches the walk animation to the speed over the ground, because the feet would slide otherwise.</summary>
    protected virtual void MatchStride()
    {
        var offset = Transform.Position - lastStridePosition;
        lastStridePosition = Transform.Position;
        if (stateManager?.currentState == ZombieState.Move && navAgent is { Enabled: true } && Clock.Delta > 0)
            animManager?.SetStride(MathF.Max(0, Vector3.Dot(offset, Transform.Forward)) / (Clock.Delta * Transform.LocalScale.Z));
    }

    /// <summary>Moves the body towards the explorer, or with `forceUpdate` to the explorer's position.</summary>
    public virtual void UpdateNavigation(bool forceUpdate, float deltaTime, bool useRigidbody)
    {
        if (explorer is not { } currentExplorer)
            return;
        if (forceUpdate)
            SetPosition(currentExplorer.Position, useRigidbody);
        else if (navAgent is { Enabled: true } agent)
            SetPosition(MoveTowards(Transform.Position, currentExplorer.Position, agent.Speed * BodySpeedFactor * deltaTime), useRigidbody);
        SetRotation(forceUpdate ? currentExplorer.Rotation : TurnTowards(Transform.Rotation, currentExplorer.Rotation, TurnSpeed * deltaTime), useRigidbody);
    }

    /// <summary>Limits the turn per step. A zombie that starts to walk may have looked elsewhere while it stood.</summary>
    static Quaternion TurnTowards(Quaternion from, Quaternion to, float maxAngle)
    {
        float angle = Angles.Between(Vector3.Transform(Vector3.UnitZ, from), Vector3.Transform(Vector3.UnitZ, to));
        return angle <= maxAngle ? to : Quaternion.Slerp(from, to, maxAngle / angle);
    }

    protected static Vector3 MoveTowards(Vector3 from, Vector3 to, float maxDistance)
    {
        float distance = Vector3.Distance(from, to);
        return distance <= maxDistance ? to : from + (to - from) * (maxDistance / distance);
    }

    RigidBody? Body => body ??= GetComponent<RigidBody>();

    protected void SetPosition(Vector3 position, bool useRigidbody)
    {
        if (useRigidbody && Body is { } rigidBody)
            rigidBody.Position = position;
        else
            Transform.Position = position;
    }

    protected void SetHeight(float height) => SetPosition(Transform.Position with { Y = height }, useRigidbody: true);

    protected void SetRotation(Quaternion rotation, bool useRigidbody)
    {
        if (useRigidbody && Body is { } rigidBody)
            rigidBody.Rotation = rotation;
        else
            Transform.Rotation = rotation;
    }

    public override void SetMoveSpeed(float newSpeed)
    {
        if (!IsInitialized())
            return;
        base.SetMoveSpeed(newSpeed);
        SetNavigationMaxSpeed(newSpeed);
    }

    /// <summary>
    /// Also deactivates its explorer, so that other zombies do not walk around a dead one, whatever has killed it.
    /// </summary>
    public override void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength, Skill_Type skillType)
    {
        if (!isDeadAlready)
            explorer.OrNull()?.SceneObject.SetActive(false);
        base.Dead(part, skill, strength, skillType);
    }

    public override void Despawn()
    {
        if (explorer.OrNull() is { } currentExplorer)
        {
            Game.explorerPool.OrNull()?.Despawn(currentExplorer.SceneObject);
            currentExplorer.Position = Gameplay.ZOMBIE_HIDDEN_PLACE;
        }
        (explorer, navAgent, navObstacle, isNavMoving) = (null, null, null, false);
        base.Despawn();
    }

    public override void DropPart(ZombiePart part, Vector3 dir)
    {
        base.DropPart(part, dir);
        PauseNavigation();
    }
}
