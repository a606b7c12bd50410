using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Where it walks and looks, and what it touches on the way.
public abstract partial class ZombieWalkingBase
{
    const string FenceTag = "fence", WindowTag = "window";

    /// <summary>Rate per second at which the angle to its new direction shrinks.</summary>
    const float TurnRate = 10;

    public Vector3 OriginalDestination() => Target.Transform.Position;

    /// <summary>
    /// Returns a random position on an arc in front of the player, so that the zombies
    /// of a wave do not all go to the same one.
    /// </summary>
    public Vector3 ShuffledDestination()
    {
        float radiusFraction = Game.Mode.IsOpenEnded ? 0.5f : 0.7f;
        var player = Game.player.OrNull();
        float angle = player == null ? 0 : RandomSource.Engine.Range(player.minimumX, player.maximumX);
        return OriginalDestination() + GetDirection(angle) * (Target.radius * radiusFraction);
    }

    /// <summary>
    /// Leads a zombie that has reached the player to where the player can aim at it, and back if it is too close to
    /// the gun. Returns whether it has to move.
    /// </summary>
    protected bool MoveIntoAim()
    {
        const float RadiusFactor = 0.9f, MinDistance = 1.1f, Tolerance = 0.3f;
        if (Game.player.OrNull() is not { } player)
            return false;
        var offset = Transform.Position - OriginalDestination();
        if (player.CanTurnTo(Transform.Position, out float nearestYaw) && offset.X * offset.X + offset.Z * offset.Z > MinDistance * MinDistance)
            return false;
        var position = OriginalDestination() + GetDirection(nearestYaw) * (Target.radius * RadiusFactor);
        if (navAgent is { } agent && Vector3.DistanceSquared(agent.Destination, position) > Tolerance * Tolerance)
            agent.Destination = position;
        return true;
    }

    /// <summary>Returns a random position on the circle around the destination of a script.</summary>
    public Vector3 ShuffledTarget() => CurTargetPos + GetDirection(RandomSource.Engine.Next(0, 360)) * curTargetPosRadius;

    static Vector3 GetDirection(float yaw) => Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, yaw, 0)));

    public virtual void RotateTowardsPlayer(float deltaTime, bool useRigidbody) =>
        TurnTo(Target.Transform.Position - Transform.Position, tolerance: 15, deltaTime, useRigidbody);

    public virtual void RotateTowardsVictim(float deltatime, bool userigidbody)
    {
        if (curVictim != null)
            TurnTo(curVictim.victimObj.Transform.Position - Transform.Position, tolerance: 10, deltatime, userigidbody);
    }

    /// <summary>Turns it to the direction of the ledge. Returns true while it is still turning.</summary>
    public bool CheckAndRotateToWayPoint(Transform dir, float deltaTime, bool useRigidbody) => TurnTo(dir.Forward, tolerance: 30, deltaTime, useRigidbody);

    /// <summary>Turns it towards a direction. Returns false if the angle is already within the tolerance, in degrees.</summary>
    protected bool TurnTo(Vector3 direction, float tolerance, float seconds, bool useRigidbody)
    {
        direction.Y = 0;
        if (Angles.Between(Transform.Forward, direction) <= tolerance)
            return false;
        SetRotation(Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(direction), Math.Min(1, seconds * TurnRate)), useRigidbody);
        return true;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        switch (other.SceneObject.Tag)
        {
            case FenceTag when other.GetComponent<ObstacleBase>() is { } obstacle:
                AttackObstacle(obstacle);
                break;
            case WindowTag when other.GetComponent<ObjWindow>() is { } window:
                window.Broken(Transform);
                break;
            case WindowTag:
                other.GetComponent<ObjTube>()?.Broken(Transform, delay: 0.5f);
                break;
        }
    }

    public virtual void AttackObstacle(ObstacleBase obs)
    {
        if (obs.State == ObstacleBase.ObstacleState.Down)
            return;
        StopAt(obs);
        Attack(PlayerObject);
    }

    /// <summary>Makes it stand at an obstacle until that is down.</summary>
    protected void StopAt(ObstacleBase obstacle)
    {
        (curObs, stopbyobstacle) = (obstacle, true);
        obstacle.AddToStuckList(this);
        navObstacle?.Enabled = true;
        PauseNavigation();
        navAgent?.Enabled = false;
    }

    /// <summary>
    /// Called when the obstacle is down. An attack that is in progress keeps the obstacle as its target until it lands.
    /// </summary>
    public override void ObstacleDown()
    {
        if (stateManager?.currentState != ZombieState.Attack)
            curObs = null;
        stateManager?.Move();
        if (stateManager?.IsLock() != true)         // otherwise the explorer would walk on without the body
            ResumeNavigation();
    }
}
