using System.Numerics;

namespace QProject;

/// <summary>The force that throws a ragdoll. Explosions are placed below the ground, so that they lift it.</summary>
public sealed class RagdollEffect
{
    const float BelowGround = -1;

    public RagdollEffectType type;
    public Vector3 force, forcePoint, explosionPoint;
    public float explosionForce, explosionRadius;

    public void SetForceEffect(Vector3 mforce, Vector3 mPoint) =>
        (type, force, forcePoint) = (RagdollEffectType.Force, mforce * 0.7f, mPoint);

    public void SetExplosionEffect(float blastForce, Vector3 blastPoint, float blastRadius) =>
        (type, explosionForce, explosionPoint, explosionRadius) =
            (RagdollEffectType.Explosion, blastForce, blastPoint with { Y = BelowGround }, blastRadius);

    public void SetMixEffect(Vector3 mforce, Vector3 mPoint, float exforce, Vector3 exPoint, float exRadius)
    {
        SetExplosionEffect(exforce, exPoint, exRadius);
        (type, force, forcePoint) = (RagdollEffectType.Mix, mforce, mPoint);
    }
}
