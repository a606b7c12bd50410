using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An obstacle that shakes for a while under each blow.</summary>
public abstract class ShakenObstacle : ObstacleBase
{
    /// <summary>Seconds that it shakes.</summary>
    public float TimeShake = 0.25f;

    /// <summary>The moment at which the running shake ends.</summary>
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

    /// <summary>Moves once, for good.</summary>
    protected void Open(float seconds)
    {
        (Shaking.Duration, Shaking.Style) = (seconds, PlayStyle.Once);
        Restart(Shaking);
    }

    /// <summary>Falls by a push at a point, along that point's forward direction.</summary>
    protected void Fall(RigidBody body, Transform from, float force)
    {
        body.IsKinematic = false;
        body.AddForce(from.Forward * force, from.Position);
    }

    protected Vector3 Turned => Transform.LocalEulerAngles;
}
