using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A small, fast and low zombie. It runs straight to the player and bites.</summary>
public class ZombieDog : ZombieWalkingKind
{
    /// <summary>Reach of its neck in metres, for a dog of normal size.</summary>
    const float Reach = 1.5f;

    /// <summary>Metres from its centre to the player at which it bites, for a dog of normal size.</summary>
    const float Snap = 1.6f;

    /// <summary>
    /// Times in the clip of its bite, in seconds. In the clip it jumps on the spot;
    /// the movement there and back is added here.
    /// </summary>
    const float TakesOff = 0.24f, Arrives = 0.44f, TurnsBack = 0.6f, Stands = 0.88f;

    /// <summary>
    /// Metres per second at which a dog falls back if it is shot during its leap, and the distance that counts as arrived.
    /// </summary>
    const float Falling = 6, Near = 0.1f;

    /// <summary>Seconds since the current bite began; negative if there is none.</summary>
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

    protected override float DistanceToAttackRange => base.DistanceToAttackRange - Reach * Transform.LocalScale.X;

    public override void CacheStateManager() => SetStateManager<ZombieDogStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        bite = -1;
    }

    protected override void Act(ZombieStateManager manager, float step)
    {
        var before = Transform.Position;
        base.Act(manager, step);
        if (manager.currentState == ZombieState.Attack && !IsBlockedByObstacle)
            Leap(step * SpeedFactor);
        else if (bite >= 0 && manager.currentState != ZombieState.Dead)
            FallBack(Transform.Position - before, step * SpeedFactor);
    }

    void Leap(float seconds)
    {
        if (explorer is not { } ground)
            return;
        bite = Math.Max(0, bite) + seconds;
        tookOff = ground.Position;
        var way = (Target.Transform.Position - ground.Position) with { Y = 0 };
        float metres = Math.Clamp(way.Length() - Snap * Transform.LocalScale.X, 0, Reach * Transform.LocalScale.X);
        float fraction = bite < TurnsBack ? MathfEx.Smooth((bite - TakesOff) / (Arrives - TakesOff)) : 1 - MathfEx.Smooth((bite - TurnsBack) / (Stands - TurnsBack));
        if (metres > 0)
            SetPosition(ground.Position + Vector3.Normalize(way) * (metres * fraction), useRigidbody: true);
    }

    /// <summary>Lands a dog that is shot during its leap where it took off, or farther back if the shot pushes it.</summary>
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
