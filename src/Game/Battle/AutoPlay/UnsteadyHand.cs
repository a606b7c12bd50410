using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Lets the automatic player aim as a person does: at the chest more often than at the head, and never quite there. Of a person's shots
/// 45 % hit, and 15 % of the hits are heads.
/// </summary>
public sealed class UnsteadyHand
{
    /// <summary>Seconds for which the hand holds still, and how far off it is then, in degrees.</summary>
    const float Steady = 0.2f, Tremor = 2.2f;

    /// <summary>How many of the targets are aimed at the head.</summary>
    const float Heads = 0.2f;

    /// <summary>Radians a second, with the moment that it takes to see whom.</summary>
    const float TurnSpeed = 1.5f;

    /// <summary>Metres from the head down to the chest.</summary>
    const float Chest = 0.45f;

    /// <summary>Metres around a tank, and how many must be there before it is shot.</summary>
    const float ReachOfTank = 4;
    const int EnoughForTank = 2;

    readonly RandomSource chance = RandomSource.Named("aim");
    readonly Func<ZombieBase, Vector3> aim;
    ZombieBase? target;
    float nextMove;
    bool aimsAtHead;
    Vector2 error;

    public UnsteadyHand() => aim = Aim;

    public void Take(AutoPlay player) => (player.AimAt, player.RotateSpeed) = (aim, TurnSpeed);

    Vector3 Aim(ZombieBase zombie)
    {
        if (zombie != target)
            (target, aimsAtHead) = (zombie, chance.NextDouble() < Heads);
        if (Clock.Time >= nextMove || Clock.Time < nextMove - Steady)
            (nextMove, error) = (Clock.Time + Steady, new Vector2(Miss(), Miss()));
        var spot = FindWeakSpot(zombie) ?? (aimsAtHead ? Gameplay.HeadOf(zombie) : ChestOf(zombie));
        var way = spot - Game.player!.AimOrigin;
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        return spot + (side * error.X + Vector3.UnitY * error.Y) * (way.Length() * Tremor / Angles.ToDegrees);
    }

    /// <summary>Below the head of a beast is only air or the ground: its body is behind it.</summary>
    static Vector3 ChestOf(ZombieBase zombie) => zombie is (ZombieCrawlCeiling or ZombieDesmodus or ZombieDog or ZombieToad) and { bodyPart.fastCollider: { } body }
        ? body.colliderNodes[0].GetWorldCenter()
        : Gameplay.HeadOf(zombie) - Chest * zombie.Transform.LocalScale.Y * Vector3.UnitY;

    /// <summary>Mostly little, now and then much.</summary>
    float Miss() => chance.Range(-0.5f, 0.5f) + chance.Range(-0.5f, 0.5f) + chance.Range(-0.5f, 0.5f);

    /// <summary>The arm that a troll swings, or the tank beside a target that would take others along.</summary>
    static Vector3? FindWeakSpot(ZombieBase zombie)
    {
        if (zombie is ZombieTroll { timeIncrease: > 0 } && zombie.GetComponentsInChildren<ZombiePartDetectOnHit>().FirstOrDefault(IsSwollen) is { } arm)
            return arm.fastCollider!.colliderNodes[0].GetWorldCenter();
        foreach (var tank in QEnvironment.instance.fastColliderSpawned)
            if (IsBeside(zombie, tank) && Game.zombilePool!.zombiesSpawned.Count(other => IsBeside(other, tank)) >= EnoughForTank)
                return tank.colliderNodes[0].GetWorldCenter();
        return null;
    }

    static bool IsSwollen(ZombiePartDetectOnHit part) => part.part == ZombiePart.RightArmBelow;

    static bool IsBeside(ZombieBase zombie, FastCollider tank) => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING
        && Vector3.DistanceSquared(zombie.Transform.Position, tank.Transform.Position) < ReachOfTank * ReachOfTank;
}
