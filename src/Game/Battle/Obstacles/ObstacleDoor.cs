using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A door that swings open or falls over. Both wings of a double door go down together.</summary>
public sealed class ObstacleDoor : ShakingObstacle
{
    public enum DownEffect { Open = 1, Down = 2 }

    public TweenRotation shakeeffect;

    /// <summary>Position and direction of the force that makes it fall.</summary>
    public Transform? ForcePoint;
    public float Force = 1000;

    /// <summary>Seconds that it takes to open.</summary>
    public float TimeOpen = 0.4f;

    /// <summary>Degrees that it shakes to either side.</summary>
    public Vector3 ShakeDir;

    /// <summary>Local Euler angles in degrees when it is open.</summary>
    public Vector3 OpenRot;
    public DownEffect downEffect = DownEffect.Open;
    public ObstacleDoor? otherDoor;

    protected override Tweener ShakeTween => shakeeffect;

    protected override void GetAttackEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (LocalAngles - ShakeDir, LocalAngles + ShakeDir);
        Shake();
    }

    public override void Down()
    {
        if (downEffect == DownEffect.Open)
            _OpenEffect();
        else if (downEffect == DownEffect.Down)
            _DownEffect();
        base.Down();
        if (otherDoor.OrNull() is { State: ObstacleState.Normal } other)
            other.Down();
    }

    void _OpenEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (LocalAngles, OpenRot);
        Open(TimeOpen);
    }

    void _DownEffect()
    {
        shakeeffect.Enabled = false;
        Fall(GetComponent<RigidBody>()!, ForcePoint!, Force);
        if (GetComponent<NavigationObstacle>() is { } navigationObstacle)
            navigationObstacle.Enabled = false;
    }
}
