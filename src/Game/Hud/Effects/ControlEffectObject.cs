using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Makes a thing of the scene answer to bullets: with the puff and the sound of its surface, thrown out of the face that was hit.
/// One of them, whichever it is, also shows what bosses do to the ground.
/// </summary>
public sealed partial class ControlEffectObject : SingletonMono<ControlEffectObject>
{
    const int MostAFrame = 5;

    /// <summary>Puffs stand so far off the surface, towards the player.</summary>
    const float OffSurface = 0.25f;

    /// <summary>A face is looked for a little behind the point that was hit.</summary>
    const float Behind = 0.5f;

    public EffectType effectType = EffectType.Wall;

    /// <summary>Up to this distance a puff is seen from near.</summary>
    public float llong = 15;

    Collider? surface;
    int curFrameCount, numTrail;

    Collider? Surface => surface = surface.OrNull() ?? GetComponent<Collider>();

    static ParticleEffects? Shared => ParticleEffects.instance;

    static Vector3 PlayerPlace => Game.player.OrNull()?.Transform.Position ?? Vector3.Zero;

    /// <param name="ll">How far the shot has come.</param>
    public void BeHit(Vector3 pointHit, GunType type, float ll)
    {
        if (curFrameCount != Clock.Frame)
            (curFrameCount, numTrail) = (Clock.Frame, 0);
        if (++numTrail > MostAFrame || Surface == null || type == GunType.Crossbow)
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

    /// <summary>The usual puffs are there once and go from hit to hit; others come from the pool.</summary>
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

    /// <summary>Puts an effect at a point of this thing, its forward direction out of the surface.</summary>
    public void PrepareEffect(Transform? eff, Vector3 pointHit) => eff.OrNull()?.SetPose(pointHit, TurnAt(pointHit));

    /// <summary>The face that the player sees there; where there is none the effect keeps this thing's own turn.</summary>
    Quaternion TurnAt(Vector3 place)
    {
        var way = place - PlayerPlace;
        return Surface is { } seen && seen.Ray(PlayerPlace, way, out var hit, way.Length() + Behind)
            ? Angles.Look(hit.Normal)
            : Transform.Rotation;
    }

    /// <summary>Sparks that go with a zombie who takes no harm.</summary>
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
