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

    protected abstract Tweener ShakeTween { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ShakeTween.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (State == ObstacleState.Normal && Clock.Time > timeEffect && ShakeTween.Enabled)
            ShakeTween.Enabled = false;
    }

    protected void Shake()
    {
        Restart(ShakeTween);
        timeEffect = Clock.Time + TimeShake;
    }

    protected static void Restart(Tweener tween)
    {
        tween.ResetToBeginning();
        tween.Enabled = true;
    }

    /// <summary>Starts the movement to the open position, which runs only once.</summary>
    protected void Open(float seconds)
    {
        (ShakeTween.Duration, ShakeTween.Style) = (seconds, PlayStyle.Once);
        Restart(ShakeTween);
    }

    /// <summary>Makes it fall, by a force at a point and along that point's forward direction.</summary>
    protected void Fall(RigidBody body, Transform forcePoint, float force)
    {
        body.IsKinematic = false;
        body.AddForce(forcePoint.Forward * force, forcePoint.Position);
    }

    protected Vector3 LocalAngles => Transform.LocalEulerAngles;
}
