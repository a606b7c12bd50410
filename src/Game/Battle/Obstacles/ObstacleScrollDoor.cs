using Morvane.Engine;

namespace QProject;

/// <summary>A roller door that is pushed up.</summary>
public sealed class ObstacleScrollDoor : ShakingObstacle
{
    const float Tilt = 6;

    public TweenRotation shakeeffect;
    public TweenPosition scrollup;

    protected override Tweener ShakeTween => shakeeffect;

    protected override void OnCreated()
    {
        base.OnCreated();
        scrollup.Enabled = false;
    }

    protected override void GetAttackEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (LocalAngles with { X = Tilt }, LocalAngles with { X = -Tilt });
        Shake();
    }

    public override void Down()
    {
        shakeeffect.Enabled = false;
        base.Down();
        scrollup.Enabled = true;
    }
}
