using System.Numerics;

namespace QProject;

public sealed partial class ZombieEffect
{
    /// <summary>Plays the effect of a hit if the zombie is unknown. All shields then count as wooden.</summary>
    public void PlayEffectByPart(Vector3 place, ZombiePart zombiePart) =>
        Play(place, zombiePart == ZombiePart.Shield ? EffectID.GunHitWoodShield : EffectID.BeShoot);
}
