using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Small, fast and low: it runs straight up to the player and bites.</summary>
public class ZombieDog : ZombieWalkingKind
{
    /// <summary>How far its neck reaches, for a dog of the usual size.</summary>
    const float Reach = 1.5f;

    /// <summary>Metres from its middle to the player where it snaps, for one of the usual size.</summary>
    const float Snap = 1.6f;

    /// <summary>Moments of its bite in the clip, which springs up on the spot: the way there and back is made here.</summary>
    const float TakesOff = 0.24f, Arrives = 0.44f, TurnsBack = 0.6f, Stands = 0.88f;

    /// <summary>Metres a second at which a shot dog falls back, and how near it has to come.</summary>
    const float Falling = 6, Near = 0.1f;

    /// <summary>Seconds of the bite that goes on; below 0 there is none.</summary>
    float bite = -1;
    Vector3 tookOff;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Dog;

    public override float AGENT_HEIGHT => 0.5f;

    public override float AGENT_RADIUS => 0.4f;

    public override float VoicePitch => 0.4f;

    public override int AGENT_PRIORITY => 40;

    protected override float NoseAndTail => 0.4f;

    protected override RagdollBoneType Bones => RagdollBoneType.Dog;

    public override BonePartName Middle => BonePartName.BackCenter;

    protected override float WayToPlayer => base.WayToPlayer - Reach * Transform.LocalScale.X;

    public override void CacheStateManager() => SetStateManager<ZombieDogStateManager>();

    protected override void BeginLife()
    {
        base.BeginLife();
        bite = -1;
    }

    protected override void Act(ZombieStateManager manager, float step)
    {
        var before = Transform.Position;
        base.Act(manager, step);
        if (manager.currentState == ZombieState.Attack && !IsHeldUp)
            Leap(step * Slowness);
        else if (bite >= 0 && manager.currentState != ZombieState.Dead)
            FallBack(Transform.Position - before, step * Slowness);
    }

    void Leap(float seconds)
    {
        if (explorer is not { } ground)
            return;
        bite = Math.Max(0, bite) + seconds;
        tookOff = ground.Position;
        var way = (Target.Transform.Position - ground.Position) with { Y = 0 };
        float metres = Math.Clamp(way.Length() - Snap * Transform.LocalScale.X, 0, Reach * Transform.LocalScale.X);
        float share = bite < TurnsBack ? MathfEx.Smooth((bite - TakesOff) / (Arrives - TakesOff)) : 1 - MathfEx.Smooth((bite - TurnsBack) / (Stands - TurnsBack));
        if (metres > 0)
            SetPosition(ground.Position + Vector3.Normalize(way) * (metres * share), useRigidbody: true);
    }

    /// <summary>Whoever is shot in the middle of his leap lands where he took off, or farther back when the shot throws him.</summary>
    void FallBack(Vector3 thrown, float step)
    {
        if (NavigationGrid.Nearest(tookOff + thrown, Near, out var place))
            tookOff = place;
        explorer?.Position = tookOff;
        SetPosition(MoveTowards(Transform.Position, tookOff, Falling * step), useRigidbody: true);
        if (Vector3.DistanceSquared(Transform.Position, tookOff) < Near * Near)
            bite = -1;
    }
}
