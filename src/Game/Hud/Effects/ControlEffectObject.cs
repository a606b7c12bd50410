using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows bullet hits on a scene object, with the effect and the sound of its material. The effect points away from the
/// surface that was hit. One of these objects, no matter which, also shows the effects of bosses on the ground.
/// </summary>
public sealed partial class ControlEffectObject : SingletonMono<ControlEffectObject>
{
    const int MaxPerFrame = 5;

    /// <summary>Distance in metres from the surface to the effect, towards the player.</summary>
    const float SurfaceOffset = 0.25f;

    /// <summary>Metres by which the raycast for the surface extends beyond the point that was hit.</summary>
    const float RayMargin = 0.5f;

    public EffectType effectType = EffectType.Wall;

    /// <summary>Distance in metres up to which the effects for close range are used.</summary>
    public float llong = 15;

    Collider? surface;

    /// <summary>The frame of the last hit, and the number of hits in that frame.</summary>
    int curFrameCount, numTrail;

    Collider? Surface => surface = surface.OrNull() ?? GetComponent<Collider>();

    static ParticleEffects? SharedEffects => ParticleEffects.instance;

    static Vector3 PlayerPosition => Game.player.OrNull()?.Transform.Position ?? Vector3.Zero;

    /// <param name="distance">Distance that the shot has travelled, in metres.</param>
    public void BeHit(Vector3 pointHit, GunType type, float distance)
    {
        if (curFrameCount != Clock.Frame)
            (curFrameCount, numTrail) = (Clock.Frame, 0);
        if (++numTrail > MaxPerFrame || Surface == null || type == GunType.Crossbow)
            return;
        var offset = PlayerPosition - pointHit;
        Show(GetEffect(type == GunType.ShotGun, distance <= llong), pointHit + offset * (SurfaceOffset / Math.Max(offset.Length(), SurfaceOffset)));
        SoundManager.instance.BulletFreeHit(effectType);
    }

    EffectID? GetEffect(bool isShotgun, bool isNear) => (effectType, isShotgun, isNear) switch
    {
        (EffectType.Iron, true, true) => EffectID.ShotGunHitIron,
        (EffectType.Iron, true, false) => EffectID.SGBulletFreeHitMetalFar,
        (EffectType.Iron, false, true) => EffectID.GunHitIron,
        (EffectType.Iron, false, false) => EffectID.BulletFreeHitMetalFar,
        (EffectType.Ground, true, true) => EffectID.ShotGunHitGround,
        (EffectType.Ground, true, false) => EffectID.SGBulletFreeHitGroundFar,
        (EffectType.Ground, false, true) => EffectID.GunHitGround,
        (EffectType.Ground, false, false) => EffectID.BulletFreeHitGroundFar,
        (EffectType.Wall, true, true) => EffectID.ShotGunHitWall,
        (EffectType.Wall, true, false) => EffectID.SGBulletFreeHitWallFar,
        (EffectType.Wall, false, true) => EffectID.GunHitWall,
        (EffectType.Wall, false, false) => EffectID.BulletFreeHitWallFar,
        _ => null,
    };

    /// <summary>
    /// Shows a hit effect. The usual ones have a single instance, which is moved from hit to hit; others come from the pool.
    /// </summary>
    void Show(EffectID? effect, Vector3 position)
    {
        string path = effect is { } id ? QUtil.GetPathEffByID(id) : "";
        if (path == "")
            return;
        if (FindSharedEffect(path) is { } shared)
            Emit(shared, position);
        else
            EffectPoolManager.instance.SpawnEff(path, position, GetSurfaceRotation(position));
    }

    static EnvHitEff? FindSharedEffect(string path) => path[(path.LastIndexOf('/') + 1)..] switch
    {
        "Eff_BulletHitWall_02" => SharedEffects?.effBulletHitWall_02,
        "Eff_BulletHitWall_01" => SharedEffects?.effBulletHitWall_01,
        "Eff_BulletHitWall" => SharedEffects?.effBulletHitWall,
        "Eff_BulletHitWall_Far" => SharedEffects?.effBulletHitWall_Far,
        "Eff_BulletHitWall_Metal_Far" => SharedEffects?.effBulletHitWall_Metal_Far,
        "Eff_BulletHitGround_02" => SharedEffects?.effBulletHitGround_02,
        "Eff_BulletHitGround_01" => SharedEffects?.effBulletHitGround_01,
        "Eff_BulletHitShield" => SharedEffects?.effBulletHitShield,
        _ => null,
    };

    void Emit(EnvHitEff? effect, Vector3 position)
    {
        if (effect == null)
            return;
        PrepareEffect(effect.Transform, position);
        effect.Emit();
    }

    /// <summary>Places an effect at a point of this object, facing away from the surface.</summary>
    public void PrepareEffect(Transform? eff, Vector3 pointHit) => eff.OrNull()?.SetPose(pointHit, GetSurfaceRotation(pointHit));

    /// <summary>
    /// Returns the direction of the surface that the player sees there, or the rotation of this object if there is none.
    /// </summary>
    Quaternion GetSurfaceRotation(Vector3 position)
    {
        var offset = position - PlayerPosition;
        return Surface is { } collider && collider.Raycast(PlayerPosition, offset, out var hit, offset.Length() + RayMargin)
            ? Angles.LookRotation(hit.Normal)
            : Transform.Rotation;
    }

    /// <summary>Shows sparks that move with an invulnerable zombie.</summary>
    public void HitProtectedZombie(Transform zombie, Vector3 pointHit)
    {
        if (SharedEffects?.effBulletHitZombieProtected is not { } sparks)
            return;
        sparks.Transform.SetParent(null);
        Emit(sparks, pointHit);
        sparks.Transform.SetParent(zombie);
    }

    public void BossTrollAttack(Vector3 pointHit) => Emit(SharedEffects?.effBossTrollAttack, pointHit);

    public void BossTrollPowAttack(Vector3 pointHit) => Emit(SharedEffects?.effBossTrollPowAttack, pointHit);

    public void ZombieServantDead(Vector3 pos) => Emit(SharedEffects?.effZombieServantDead, pos);

    public void TrollHowl(Vector3 pos)
    {
        if (SharedEffects?.effTrollHowl is not { } howl)
            return;
        PrepareEffect(howl.Transform, pos);
        howl.Play();
    }
}
