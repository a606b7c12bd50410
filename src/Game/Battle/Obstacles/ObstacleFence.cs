using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A fence that is trampled down.</summary>
public sealed class ObstacleFence : ShakingObstacle
{
    const float Tilt = 3, Mass = 10, Force = 1000;

    public TweenRotation shakeeffect;
    public Transform ForcePoint;

    protected override Tweener ShakeTween => shakeeffect;

    protected override void GetAttackEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (LocalAngles, LocalAngles + Vector3.UnitZ * Tilt);
        Shake();
    }

    public override void Down()
    {
        shakeeffect.Enabled = false;
        base.Down();
        SceneObject.Layer = (int)QLayer.ZombiePart;     // from now on a loose part that blocks nothing
        var body = SceneObject.GetOrAddComponent<RigidBody>();
        body.Mass = Mass;
        Fall(body, ForcePoint, Force);
    }
}
