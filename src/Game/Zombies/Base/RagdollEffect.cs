using System.Numerics;

namespace QProject;

/// <summary>The force that throws a ragdoll. Explosions are placed below the ground, so that they lift it.</summary>
public sealed class RagdollEffect
{
    const float BelowGround = -1;

    public RagdollEffectType type;
    public Vector3 force, forcePoint, explosionPoint;
    public float explosionForce, explosionRadius;

    public void SetForceEffect(Vector3 pushForce, Vector3 pushPoint) =>
        (type, force, forcePoint) = (RagdollEffectType.Force, pushForce * 0.7f, pushPoint);

    public void SetExplosionEffect(float blastForce, Vector3 blastPoint, float blastRadius) =>
        (type, explosionForce, explosionPoint, explosionRadius) =
            (RagdollEffectType.Explosion, blastForce, blastPoint with { Y = BelowGround }, blastRadius);

    public void SetMixEffect(Vector3 pushForce, Vector3 pushPoint, float blastForce, Vector3 blastPoint, float blastRadius)
    {
        SetExplosionEffect(blastForce, blastPoint, blastRadius);
        (type, force, forcePoint) = (RagdollEffectType.Mix, pushForce, pushPoint);
    }
}
