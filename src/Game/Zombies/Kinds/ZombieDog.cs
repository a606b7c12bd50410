using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A small, fast and low zombie. It runs straight to the player and bites.</summary>
public class ZombieDog : ZombieWalkingKind
{
    /// <summary>Reach of its neck in metres, for a dog of normal size.</summary>
    const float Reach = 1.5f;

    /// <summary>Metres from its centre to the player at which it bites, for a dog of normal size.</summary>
    const float BiteDistance = 1.6f;

    /// <summary>
    /// Times in the clip of its bite, in seconds. In the clip it jumps on the spot;
    /// the movement there and back is added here.
    /// </summary>
    const float TakeOffTime = 0.24f, ArrivalTime = 0.44f, ReturnTime = 0.6f, LandingTime = 0.88f;

    /// <summary>
    /// Metres per second at which a dog falls back if it is shot during its leap, and the distance that counts as arrived.
    /// </summary>
    const float FallBackSpeed = 6, ArrivalDistance = 0.1f;

    /// <summary>Seconds since the current bite began; negative if there is none.</summary>
    float biteSeconds = -1;
    Vector3 takeOffPosition;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Dog;

    public override float AGENT_HEIGHT => 0.5f;

    public override float AGENT_RADIUS => 0.4f;

    public override float VoicePitch => 0.4f;

    public override int AGENT_PRIORITY => 40;

    protected override float ExtraLength => 0.4f;

    protected override RagdollBoneType RagdollType => RagdollBoneType.Dog;

    public override BonePartName CenterBone => BonePartName.BackCenter;

    protected override float DistanceToAttackRange => base.DistanceToAttackRange - Reach * Transform.LocalScale.X;

    public override void CacheStateManager() => SetStateManager<ZombieDogStateManager>();

    protected override void ResetForSpawn()
    {
        base.ResetForSpawn();
        biteSeconds = -1;
    }

    protected override void Act(ZombieStateManager manager, float seconds)
    {
        var previousPosition = Transform.Position;
        base.Act(manager, seconds);
        if (manager.currentState == ZombieState.Attack && !IsBlockedByObstacle)
            Leap(seconds * SpeedFactor);
        else if (biteSeconds >= 0 && manager.currentState != ZombieState.Dead)
            FallBack(Transform.Position - previousPosition, seconds * SpeedFactor);
    }

    void Leap(float seconds)
    {
        if (explorer is not { } currentExplorer)
            return;
        biteSeconds = Math.Max(0, biteSeconds) + seconds;
        takeOffPosition = currentExplorer.Position;
        var offset = (Target.Transform.Position - currentExplorer.Position) with { Y = 0 };
        float leapDistance = Math.Clamp(offset.Length() - BiteDistance * Transform.LocalScale.X, 0, Reach * Transform.LocalScale.X);
        float leapFraction = biteSeconds < ReturnTime
            ? MathfEx.Smooth((biteSeconds - TakeOffTime) / (ArrivalTime - TakeOffTime))
            : 1 - MathfEx.Smooth((biteSeconds - ReturnTime) / (LandingTime - ReturnTime));
        if (leapDistance > 0)
            SetPosition(currentExplorer.Position + Vector3.Normalize(offset) * (leapDistance * leapFraction), useRigidbody: true);
    }

    /// <summary>Lands a dog that is shot during its leap where it took off, or farther back if the shot pushes it.</summary>
    void FallBack(Vector3 pushOffset, float seconds)
    {
        if (NavigationGrid.FindNearest(takeOffPosition + pushOffset, ArrivalDistance, out var position))
            takeOffPosition = position;
        explorer?.Position = takeOffPosition;
        SetPosition(MoveTowards(Transform.Position, takeOffPosition, FallBackSpeed * seconds), useRigidbody: true);
        if (Vector3.DistanceSquared(Transform.Position, takeOffPosition) < ArrivalDistance * ArrivalDistance)
            biteSeconds = -1;
    }
}
