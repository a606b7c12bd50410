using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An obstacle that shakes for a moment after each attack.</summary>
public abstract class ShakingObstacle : ObstacleBase
{
    /// <summary>Seconds that it shakes.</summary>
    public float TimeShake = 0.25f;

    /// <summary>Game time at which the current shake ends.</summary>
    [Runtime] public float timeEffect;

    protected abstract Tweener Shaking { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Shaking.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (State == ObstacleState.Normal && Clock.Time > timeEffect && Shaking.Enabled)
            Shaking.Enabled = false;
    }

    protected void Shake()
    {
        Restart(Shaking);
        timeEffect = Clock.Time + TimeShake;
    }

    protected static void Restart(Tweener motion)
    {
        motion.ResetToBeginning();
        motion.Enabled = true;
    }

    /// <summary>Starts the movement to the open position, which runs only once.</summary>
    protected void Open(float seconds)
    {
        (Shaking.Duration, Shaking.Style) = (seconds, PlayStyle.Once);
        Restart(Shaking);
    }

    /// <summary>Makes it fall, by a force at a point and along that point's forward direction.</summary>
    protected void Fall(RigidBody body, Transform from, float force)
    {
        body.IsKinematic = false;
        body.AddForce(from.Forward * force, from.Position);
    }

    protected Vector3 Turned => Transform.LocalEulerAngles;
}
