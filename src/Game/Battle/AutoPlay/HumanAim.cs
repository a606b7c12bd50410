using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Makes the automatic player aim like a person: more often at the chest than at the head, and never exactly. Of a person's
/// shots 45 % hit, and 15 % of the hits are headshots.
/// </summary>
public sealed class HumanAim
{
    /// <summary>Seconds for which the aiming error stays the same, and its scale in degrees.</summary>
    const float ErrorSeconds = 0.2f, ErrorDegrees = 2.2f;

    /// <summary>Fraction of the targets whose head is aimed at.</summary>
    const float HeadFraction = 0.2f;

    /// <summary>Turn speed in radians per second. It includes the reaction time.</summary>
    const float TurnSpeed = 1.5f;

    /// <summary>Metres from the head down to the chest.</summary>
    const float HeadToChest = 0.45f;

    /// <summary>Distance in metres at which a zombie counts as next to a tank.</summary>
    const float TankRadius = 4;

    /// <summary>Number of such zombies that makes the tank worth a shot.</summary>
    const int MinZombiesNextToTank = 2;

    readonly RandomSource random = RandomSource.Named("aim");
    readonly Func<ZombieBase, Vector3> aim;
    ZombieBase? target;
    float nextErrorTime;
    bool aimsAtHead;
    Vector2 error;

    public HumanAim() => aim = Aim;

    public void ApplyTo(AutoPlay player) => (player.GetAimPoint, player.RotateSpeed) = (aim, TurnSpeed);

    Vector3 Aim(ZombieBase zombie)
    {
        if (zombie != target)
            (target, aimsAtHead) = (zombie, random.NextDouble() < HeadFraction);
        if (Clock.Time >= nextErrorTime || Clock.Time < nextErrorTime - ErrorSeconds)
            (nextErrorTime, error) = (Clock.Time + ErrorSeconds, new Vector2(PickAimError(), PickAimError()));
        var aimPoint = FindWeakSpot(zombie) ?? (aimsAtHead ? Gameplay.GetHeadPosition(zombie) : GetChestPosition(zombie));
        var offset = aimPoint - Game.player!.AimOrigin;
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, offset));
        return aimPoint + (side * error.X + Vector3.UnitY * error.Y) * (offset.Length() * ErrorDegrees / Angles.ToDegrees);
    }

    /// <summary>
    /// Returns the centre of the chest. For beasts this is the body's hit box, because
    /// there is only air or ground below their head.
    /// </summary>
    static Vector3 GetChestPosition(ZombieBase zombie) =>
        zombie is (ZombieCrawlCeiling or ZombieDesmodus or ZombieDog or ZombieToad) and { bodyPart.fastCollider: { } body }
            ? body.colliderNodes[0].GetWorldCenter()
            : Gameplay.GetHeadPosition(zombie) - HeadToChest * zombie.Transform.LocalScale.Y * Vector3.UnitY;

    /// <summary>Returns a random error from -1.5 to 1.5 that is usually small.</summary>
    float PickAimError() => random.Range(-0.5f, 0.5f) + random.Range(-0.5f, 0.5f) + random.Range(-0.5f, 0.5f);

    /// <summary>
    /// Returns a better target than the zombie itself: the troll's arm during its charged attack, or a tank that would hit
    /// other zombies, too. Null if there is none.
    /// </summary>
    static Vector3? FindWeakSpot(ZombieBase zombie)
    {
        if (zombie is ZombieTroll { timeIncrease: > 0 } && zombie.GetComponentsInChildren<ZombiePartDetectOnHit>().FirstOrDefault(IsSwollen) is { } arm)
            return arm.fastCollider!.colliderNodes[0].GetWorldCenter();
        foreach (var tank in QEnvironment.instance.fastColliderSpawned)
            if (IsNextToTank(zombie, tank) && Game.zombilePool!.zombiesSpawned.Count(other => IsNextToTank(other, tank)) >= MinZombiesNextToTank)
                return tank.colliderNodes[0].GetWorldCenter();
        return null;
    }

    static bool IsSwollen(ZombiePartDetectOnHit part) => part.part == ZombiePart.RightArmBelow;

    static bool IsNextToTank(ZombieBase zombie, FastCollider tank) => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING
        && Vector3.DistanceSquared(zombie.Transform.Position, tank.Transform.Position) < TankRadius * TankRadius;
}
