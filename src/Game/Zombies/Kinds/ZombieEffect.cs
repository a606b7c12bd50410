using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows blood, sparks and explosions on zombies: once per frame, and one per point, however many bullets hit there.
/// </summary>
public sealed partial class ZombieEffect : Singleton<ZombieEffect>
{
    /// <summary>Distance to the player in metres below which blood has more particles.</summary>
    const float DenseBloodDistance = 15;

    const string CommonBlood = "EF_BeShoot_0001";

    readonly Dictionary<Vector3, string> dicPointPlay = [];

    /// <summary>Requests an effect at a point. It replaces what was requested there in this frame.</summary>
    public void PlayEffect(Vector3 posView, string nameEff) => dicPointPlay[posView] = nameEff;

    public void PlayBlood(Vector3 position) => Play(position, EffectID.BeShoot);

    public void PlayEffectExplosionZombie(Vector3 position) => Play(position, EffectID.BodyExplosion);

    public void PlayEffectZombiePartDead(Vector3 position) => Play(position, EffectID.ZombiePartDead);

    public void PlayEffectIceExplosionZombie(Vector3 position) => Play(position, EffectID.ZombieIceExplosionDead);

    public void PlayEffectSnowHeadShot(Vector3 position) => Play(position, EffectID.Snow_HeadShot);

    public void PlayEffectZombiePumpkin(Vector3 position) => Play(position,
        DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.High ? EffectID.Pumpkin_HeadShot_High : EffectID.Pumpkin_HeadShot);

    /// <summary>Shows the hit of a bullet: blood, or sparks or splinters of a shield.</summary>
    public void PlayEffectByPart(Vector3 position, ZombiePart zombiePart, ZombiePartDetectOnHit zombiePartDetectOnHit)
    {
        Play(position, zombiePart != ZombiePart.Shield ? EffectID.BeShoot
            : HasWoodenShield(zombiePartDetectOnHit.zombieRoot.OrNull()?.GetComponent<ZombieBase>()) ? EffectID.GunHitWoodShield : EffectID.GunHitIronShield);
    }

    /// <summary>Returns the sound that tells the player that this part was hit.</summary>
    public static EffectID GetHitSound(ZombieBase zombie, ZombiePart part) => part != ZombiePart.Shield ? EffectID.BulletFleshHit
        : HasWoodenShield(zombie) ? EffectID.WoodShieldHit : EffectID.IronShieldHit;

    /// <summary>Whether the shield is a house door. It has several ids in <c>ConfigEquipment</c>, with different hit points.</summary>
    static bool HasWoodenShield(ZombieBase? zombie) => zombie?.zombieEquipment.OrNull()?.ShieldId is 401 or 1020 or 1140 or 1260;

    void Play(Vector3 position, EffectID effect) => PlayEffect(position, QUtil.GetPathEffByID(effect));

    /// <summary>Shows the requested effects. Called by the battle screen every frame.</summary>
    public void Update()
    {
        foreach (var (position, path) in dicPointPlay)
            Show(path, position);
        dicPointPlay.Clear();
    }

    static void Show(string path, Vector3 position)
    {
        var player = Game.player.OrNull();
        if (!path.EndsWith(CommonBlood, StringComparison.Ordinal) || ParticleEffects.instance is not { } shared)
        {
            EffectPoolManager.instance.SpawnEff(path, position, Quaternion.Identity);
            return;
        }
        bool isNear = player != null && Vector3.DistanceSquared(player.Transform.Position, position) < DenseBloodDistance * DenseBloodDistance;
        if ((isNear ? shared.effBeShot_01 : shared.effBeShot_02) is not { } blood)
            return;
        blood.Transform.SetPose(position, Quaternion.Identity);
        blood.Emit();
    }
}
