using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The homing shots of one pull of the trigger. They arrive one after another, and their kills are counted together.
/// </summary>
public sealed class Volley
{
    public int flyingCount, kills;
}

/// <summary>A homing shot of the auto-aim gun. It flies to a body part in an arc, and hits it on arrival.</summary>
public sealed class MyTrail : Component, IFlyingShot
{
    public enum TrailState { None = 0, Start = 1, Move = 2, Stop = 3, Finish = 4 }

    const float ArcHeightFactor = 0.08f, StaySeconds = 0.1f;

    /// <summary>Metres per second.</summary>
    public float speed = 40;

    /// <summary>Height of the arc by the fraction of the flight.</summary>
    public Curve curve = new(new(0, 0), new(0.5f, 1), new(1, 0));

    /// <summary>The object that is lifted along the arc.</summary>
    public Transform? child;

    [Runtime] public TrailState currentState;
    GunController? gunController;
    ZombiePartDetectOnHit? part;

    /// <summary>
    /// The <see cref="ZombieBase.uuid"/> of its target. It changes with each spawn, because pooled zombies are reused.
    /// </summary>
    int life;
    HitInfo shot;
    float duration, height, timeMove;

    public void Init(GunController gun, ZombiePartDetectOnHit? target, Vector3 targetPoint, in HitInfo hitInfo)
    {
        (gunController, part, shot) = (gun, target, hitInfo);
        life = Victim?.uuid ?? 0;
        if (shot.Volley is { } volley)
            volley.flyingCount++;
        float distance = Vector3.Distance(targetPoint, Transform.Position);
        (duration, height) = (distance / speed, distance * ArcHeightFactor);
        Transform.LookAt(targetPoint);
        // The arc of each shot points in a random direction.
        Transform.LocalRotation *= Angles.ToRotation(new Vector3(0, 0, RandomSource.Engine.Range(0, 360)));
        currentState = TrailState.Start;
    }

    ZombieBase? Victim => part.OrNull()?.zombieRoot.OrNull()?.GetComponent<ZombieBase>();

    protected override void OnFrame()
    {
        if (currentState == TrailState.Start)
            (currentState, timeMove) = (TrailState.Move, 0);
        if (currentState == TrailState.Move)
            Fly();
        if (currentState == TrailState.Stop)
        {
            timeMove += Clock.Delta;
            if (timeMove >= StaySeconds)
                currentState = TrailState.Finish;
        }
        if (currentState != TrailState.Finish)
            return;
        currentState = TrailState.None;
        gunController.OrNull()?.Despawn(SceneObject);
    }

    void Fly()
    {
        timeMove += Clock.Delta;
        if (Victim is { } targetZombie && (targetZombie.uuid != life || !targetZombie.HasEnteredBattle))
            part = null;                            // the target has despawned, so the shot flies straight on
        if (timeMove >= duration)
        {
            (currentState, timeMove) = (TrailState.Stop, 0);
            bool hasKilled = part != null && BattleScreen?.BulletHitZombie(
                GunType.AutoAim, part, part.Transform.Position, Vector3.Zero, Vector3.Zero, listZBOBHitted: null, trailSize: 0, order: 0, shot) == true;
            OnArrived(hasKilled);
        }
        child.OrNull()?.LocalPosition = new Vector3(0, curve.Evaluate(duration > 0 ? timeMove / duration : 0) * height, 0);
        float step = speed * Clock.Delta;
        if (part == null)
        {
            Transform.Position += Transform.Forward * step;
            return;
        }
        var offset = part.Transform.Position - Transform.Position;
        Transform.Position += offset.Length() <= step ? offset : Vector3.Normalize(offset) * step;
    }

    void OnArrived(bool hasKilled)
    {
        if (shot.Volley is not { } volley)
            return;
        if (hasKilled)
            volley.kills++;
        if (--volley.flyingCount == 0)
            CountKills();
    }

    public void CountKills()
    {
        if (shot.Volley is not { } volley)
            return;
        BattleScreen?.CheckMultiKill(volley.kills);
        volley.kills = 0;
    }
}
