using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A door that swings open or falls in. Both wings of a double door go down together.</summary>
public sealed class ObstacleDoor : ShakenObstacle
{
    public enum DownEffect { Open = 1, Down = 2 }

    public TweenRotation shakeeffect;

    /// <summary>Where it is pushed when it falls, and in which direction.</summary>
    public Transform? ForcePoint;
    public float Force = 1000;

    /// <summary>Seconds.</summary>
    public float TimeOpen = 0.4f;

    /// <summary>Degrees to either side.</summary>
    public Vector3 ShakeDir;

    /// <summary>As it stands open.</summary>
    public Vector3 OpenRot;
    public DownEffect downEffect = DownEffect.Open;
    public ObstacleDoor? otherDoor;

    protected override Tweener Shaking => shakeeffect;

    protected override void GetAttackEffect()
    {
        (shakeeffect.From, shakeeffect.To) = (Turned - ShakeDir, Turned + ShakeDir);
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
        (shakeeffect.From, shakeeffect.To) = (Turned, OpenRot);
        Open(TimeOpen);
    }

    void _DownEffect()
    {
        shakeeffect.Enabled = false;
        Fall(GetComponent<RigidBody>()!, ForcePoint!, Force);
        if (GetComponent<NavigationObstacle>() is { } inTheWay)
            inTheWay.Enabled = false;
    }
}
