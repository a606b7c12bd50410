using System.Numerics;

namespace QProject;

public sealed partial class ZombieEffect
{
    /// <summary>For whoever does not know whose part was hit: every shield is of wood.</summary>
    public void PlayEffectByPart(Vector3 place, ZombiePart zombiePart) =>
        Play(place, zombiePart == ZombiePart.Shield ? EffectID.GunHitWoodShield : EffectID.BeShoot);
}
