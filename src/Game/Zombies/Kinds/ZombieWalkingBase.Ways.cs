using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Where it wants to go, where it looks, and what it meets on the way.</summary>
public abstract partial class ZombieWalkingBase
{
    const string FenceTag = "fence", WindowTag = "window";

    /// <summary>Share of the way that a second's turn would cover tenfold.</summary>
    const float TurnPace = 10;

    public Vector3 OriginalDestination() => Target.Transform.Position;

    /// <summary>A place on an arc before the player, so that not all of a wave go to the same.</summary>
    public Vector3 ShuffledDestination()
    {
        float share = Game.Mode.IsOpenEnded ? 0.5f : 0.7f;
        var player = Game.player.OrNull();
        float angle = player == null ? 0 : RandomSource.Engine.Range(player.minimumX, player.maximumX);
        return OriginalDestination() + Around(angle) * (Target.radius * share);
    }

    /// <summary>
    /// Whoever comes to the player from aside walks on to where he can turn to it, and whoever comes too close for his gun steps
    /// back before it. True while it does.
    /// </summary>
    protected bool WalksIntoAim()
    {
        const float InReach = 0.9f, BeforeMuzzle = 1.1f, Near = 0.3f;
        if (Game.player.OrNull() is not { } player)
            return false;
        var way = Transform.Position - OriginalDestination();
        if (player.CanTurnTo(Transform.Position, out float nearest) && way.X * way.X + way.Z * way.Z > BeforeMuzzle * BeforeMuzzle)
            return false;
        var place = OriginalDestination() + Around(nearest) * (Target.radius * InReach);
        if (navAgent is { } agent && Vector3.DistanceSquared(agent.Destination, place) > Near * Near)
            agent.Destination = place;
        return true;
    }

    /// <summary>A place on the circle round the goal of a script.</summary>
    public Vector3 ShuffledTarget() => CurTargetPos + Around(RandomSource.Engine.Next(0, 360)) * curTargetPosRadius;

    static Vector3 Around(float degrees) => Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, degrees, 0)));

    public virtual void RotateTowardsPlayer(float deltaTime, bool useRigidbody) =>
        TurnTo(Target.Transform.Position - Transform.Position, 15, deltaTime, useRigidbody);

    public virtual void RotateTowardsVictim(float deltatime, bool userigidbody)
    {
        if (curVictim != null)
            TurnTo(curVictim.victimObj.Transform.Position - Transform.Position, 10, deltatime, userigidbody);
    }

    /// <summary>True while it still turns to where the ledge looks.</summary>
    public bool CheckAndRotateToWayPoint(Transform dir, float deltaTime, bool useRigidbody) => TurnTo(dir.Forward, 30, deltaTime, useRigidbody);

    protected bool TurnTo(Vector3 way, float tolerance, float seconds, bool useRigidbody)
    {
        way.Y = 0;
        if (Angles.Between(Transform.Forward, way) <= tolerance)
            return false;
        SetRotation(Quaternion.Slerp(Transform.Rotation, Angles.Look(way), Math.Min(1, seconds * TurnPace)), useRigidbody);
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
                other.GetComponent<ObjTube>()?.Broken(Transform, 0.5f);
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

    /// <summary>Stands there until the obstacle is down.</summary>
    protected void StopAt(ObstacleBase obs)
    {
        (curObs, stopbyobstacle) = (obs, true);
        obs.AddToStuckList(this);
        navObstacle?.Enabled = true;
        PauseNavigation();
        navAgent?.Enabled = false;
    }

    /// <summary>The way is free. A blow in the air forgets the obstacle only when it lands.</summary>
    public override void ObstacleDown()
    {
        if (stateManager?.currentState != ZombieState.Attack)
            curObs = null;
        stateManager?.Move();
        if (stateManager?.IsLock() != true)         // the explorer does not go on alone
            ResumeNavigation();
    }
}
