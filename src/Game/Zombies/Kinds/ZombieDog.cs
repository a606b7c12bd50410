using System.Numerics;

namespace QProject;

/// <summary>Small, fast and low: it runs straight up to the player and bites.</summary>
public class ZombieDog : ZombieWalkingKind
{
    /// <summary>How far its neck reaches, for a dog of the usual size.</summary>
    const float Reach = 1.5f;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Dog;

    public override float AGENT_HEIGHT => 0.5f;

    public override float AGENT_RADIUS => 0.4f;

    public override int AGENT_PRIORITY => 40;

    protected override RagdollBoneType Bones => RagdollBoneType.Dog;

    protected override float WayToPlayer => base.WayToPlayer - Reach * Transform.LocalScale.X;

    public override void CacheStateManager() => SetStateManager<ZombieDogStateManager>();
}
