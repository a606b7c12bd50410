using Morvane.Engine;

namespace QProject;

/// <summary>The effects that a battle scene keeps ready for frequent hits.</summary>
public sealed class ParticleEffects : ManualSingletonMono<ParticleEffects>
{
    /// <summary>The object with the <see cref="Eff_BulletTrail"/>.</summary>
    public Transform? effBulletTrail;

    public EnvHitEff? effBulletHitWall, effBulletHitWall_Far, effBulletHitWall_Metal_Far, effBulletHitWall_01, effBulletHitWall_02;
    public EnvHitEff? effBulletHitGround_01, effBulletHitGround_02;

    /// <summary>Blood of hits at close range and at a distance.</summary>
    public EnvHitEff? effBeShot_01, effBeShot_02;
    public EnvHitEff? effBulletHitShield, effBulletHitZombieProtected;
    public EnvHitEff? effBossTrollAttack, effBossTrollPowAttack, effZombieServantDead, effTrollHowl;
    public EnvHitEff? effBeShot_Pumpkin_01;
}
