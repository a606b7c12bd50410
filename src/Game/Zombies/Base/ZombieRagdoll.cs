using Morvane.Engine;

namespace QProject;

/// <summary>The ragdoll of one dead zombie.</summary>
public sealed partial class ZombieRagdoll
{
    const float DefaultMass = 20, VenomMass = 30;

    /// <summary>
    /// Fraction of a push that is spread over all limbs. If only the hip were pushed, the body would somersault.
    /// </summary>
    const float WholeBodyFraction = 0.8f;

    /// <summary>
    /// Speed factor of ragdolls in slow motion. Gravity is scaled by its square, which results in the same trajectory.
    /// </summary>
    public const float SlowMotionFactor = 0.1f;

    readonly Ragdoll ragdoll;
    bool isSlow;

    public ZombieBase owner;
    public RagdollBoneType boneType;
    public float totalMass;

    public ZombieRagdoll(ZombieBase owner, RagdollBoneType type, bool isSlow)
    {
        (this.owner, boneType, this.isSlow) = (owner, type, isSlow);
        totalMass = owner is ZombieVenom ? VenomMass : DefaultMass;
        ragdoll = owner.SceneObject.GetOrAddComponent<Ragdoll>();
        ragdoll.Mass = totalMass;
        if (type == RagdollBoneType.Desmodus)
            ragdoll.Parts = BatBody.Parts;
    }

    /// <summary>Gives the bones rigid bodies. From then on shots pass through them.</summary>
    public void CreateRagdoll()
    {
        SetLayer(QLayer.Bip);
        ragdoll.Fall();
    }

    public void Cleanup()
    {
        ragdoll.GetUp();
        SetLayer(QLayer.Zombie);
    }

    void SetLayer(QLayer layer)
    {
        if (owner.GetComponent<Figure>() is not { } figure)
            return;
        foreach (var part in ragdoll.Parts)
            figure.GetBone(part.Bone)?.SceneObject.Layer = (int)layer;
    }

    public void ApplyRagdollEffect(RagdollEffect? effect)
    {
        if (effect == null || ragdoll.Bodies is not [var root, ..])
            return;
        if (effect.type is RagdollEffectType.Force or RagdollEffectType.Mix)
        {
            foreach (var body in ragdoll.Bodies)
                body.AddAcceleration(effect.force * WholeBodyFraction / totalMass);
            root.AddForce(effect.force * (1 - WholeBodyFraction), effect.forcePoint);
        }
        if (effect.type is RagdollEffectType.Explosion or RagdollEffectType.Mix)
            foreach (var body in ragdoll.Bodies)
                body.AddExplosion(effect.explosionForce * body.Mass / totalMass, effect.explosionPoint, effect.explosionRadius);
    }

    /// <summary>Updates the fall, in slow motion or not. Called in each physics step.</summary>
    public void UpdateFall(bool inSlowMotion)
    {
        ragdoll.TimeFactor = inSlowMotion ? SlowMotionFactor : 1;
        if (inSlowMotion != isSlow)
        {
            isSlow = inSlowMotion;
            float speedFactor = inSlowMotion ? SlowMotionFactor : 1 / SlowMotionFactor;
            foreach (var body in ragdoll.Bodies)
                (body.Velocity, body.AngularVelocity) = (body.Velocity * speedFactor, body.AngularVelocity * speedFactor);
        }
        if (inSlowMotion)
            BalanceGraviy(SlowMotionFactor * SlowMotionFactor);
    }

    /// <summary>Reduces gravity to this fraction.</summary>
    public void BalanceGraviy(float gr)
    {
        foreach (var body in ragdoll.Bodies)
            body.AddAcceleration(-Physics.Gravity * (1 - gr));
    }
}
