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
    const float OffSurface = 0.25f;

    /// <summary>Metres by which the raycast for the surface extends beyond the point that was hit.</summary>
    const float Behind = 0.5f;

    public EffectType effectType = EffectType.Wall;

    /// <summary>Distance in metres up to which the effects for close range are used.</summary>
    public float llong = 15;

    Collider? surface;
    int curFrameCount, numTrail;

    Collider? Surface => surface = surface.OrNull() ?? GetComponent<Collider>();

    static ParticleEffects? Shared => ParticleEffects.instance;

    static Vector3 PlayerPlace => Game.player.OrNull()?.Transform.Position ?? Vector3.Zero;

    /// <param name="ll">Distance that the shot has travelled, in metres.</param>
    public void BeHit(Vector3 pointHit, GunType type, float ll)
    {
        if (curFrameCount != Clock.Frame)
            (curFrameCount, numTrail) = (Clock.Frame, 0);
        if (++numTrail > MaxPerFrame || Surface == null || type == GunType.Crossbow)
            return;
        var way = PlayerPlace - pointHit;
        Show(EffectOf(type == GunType.ShotGun, ll <= llong), pointHit + way * (OffSurface / Math.Max(way.Length(), OffSurface)));
        SoundManager.instance.BulletFreeHit(effectType);
    }

    EffectID? EffectOf(bool isShotgun, bool isNear) => (effectType, isShotgun, isNear) switch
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
    void Show(EffectID? effect, Vector3 place)
    {
        string path = effect is { } id ? QUtil.GetPathEffByID(id) : "";
        if (path == "")
            return;
        if (SharedEffect(path) is { } shared)
            Emit(shared, place);
        else
            EffectPoolManager.instance.SpawnEff(path, place, TurnAt(place));
    }

    static EnvHitEff? SharedEffect(string path) => path[(path.LastIndexOf('/') + 1)..] switch
    {
        "Eff_BulletHitWall_02" => Shared?.effBulletHitWall_02,
        "Eff_BulletHitWall_01" => Shared?.effBulletHitWall_01,
        "Eff_BulletHitWall" => Shared?.effBulletHitWall,
        "Eff_BulletHitWall_Far" => Shared?.effBulletHitWall_Far,
        "Eff_BulletHitWall_Metal_Far" => Shared?.effBulletHitWall_Metal_Far,
        "Eff_BulletHitGround_02" => Shared?.effBulletHitGround_02,
        "Eff_BulletHitGround_01" => Shared?.effBulletHitGround_01,
        "Eff_BulletHitShield" => Shared?.effBulletHitShield,
        _ => null,
    };

    void Emit(EnvHitEff? effect, Vector3 place)
    {
        if (effect == null)
            return;
        PrepareEffect(effect.Transform, place);
        effect.Emit();
    }

    /// <summary>Places an effect at a point of this object, facing away from the surface.</summary>
    public void PrepareEffect(Transform? eff, Vector3 pointHit) => eff.OrNull()?.SetPose(pointHit, TurnAt(pointHit));

    /// <summary>
    /// Returns the direction of the surface that the player sees there, or the rotation of this object if there is none.
    /// </summary>
    Quaternion TurnAt(Vector3 place)
    {
        var way = place - PlayerPlace;
        return Surface is { } seen && seen.Ray(PlayerPlace, way, out var hit, way.Length() + Behind)
            ? Angles.Look(hit.Normal)
            : Transform.Rotation;
    }

    /// <summary>Shows sparks that move with an invulnerable zombie.</summary>
    public void HitProtectedZombie(Transform par, Vector3 pointHit)
    {
        if (Shared?.effBulletHitZombieProtected is not { } sparks)
            return;
        sparks.Transform.SetParent(null);
        Emit(sparks, pointHit);
        sparks.Transform.SetParent(par);
    }

    public void BossTrollAttack(Vector3 pointHit) => Emit(Shared?.effBossTrollAttack, pointHit);

    public void BossTrollPowAttack(Vector3 pointHit) => Emit(Shared?.effBossTrollPowAttack, pointHit);

    public void ZombieServantDead(Vector3 pos) => Emit(Shared?.effZombieServantDead, pos);

    public void TrollHowl(Vector3 pos)
    {
        if (Shared?.effTrollHowl is not { } howl)
            return;
        PrepareEffect(howl.Transform, pos);
        howl.Play();
    }
}
