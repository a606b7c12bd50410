using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A grating that is pushed aside.</summary>
public sealed class ObstaclePrisonDoor : ShakingObstacle
{
    public TweenPosition shakeeffect;

    /// <summary>How far an attack moves it.</summary>
    public Vector3 moveDir;

    /// <summary>Local position when it is open.</summary>
    public Vector3 moveTarget;

    /// <summary>Seconds that it takes to open.</summary>
    public float TimeOpen = 0.6f;

    protected override Tweener ShakeTween => shakeeffect;

    protected override void GetAttackEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (Transform.LocalPosition, Transform.LocalPosition + moveDir);
        Shake();
    }

    public override void Down()
    {
        _OpenEffect();
        base.Down();
    }

    void _OpenEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (Transform.LocalPosition, moveTarget);
        Open(TimeOpen);
    }
}
