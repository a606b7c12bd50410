using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The gun's projectiles. Homing shots and smoke trails have their own pool, all others use that of the effects.
public sealed partial class GunController
{
    const string TrailPool = "TrailEffect", CommonTrail = "Effects/MyTrail";

    // Number of projectiles that are created before the first shot
    const int HomingTrails = 20, SmokeTrails = 10, Bolts = 35, Projectiles = 10;

    /// <summary>The smoke trail of the heavy rifle.</summary>
    public SmokeTrail? smokeTrail;

    /// <summary>Template of the lightning gun's bolt.</summary>
    public string strEffectLighting = "Effects/EF_LightingEffect_0001";

    /// <summary>Template of the bullet that the camera follows at the end of a sniper battle.</summary>
    public string strBulletSniper = "Effects/Bullet_Sniper";

    // Templates of the other projectiles, which depend on the gun's skin
    [Runtime] public string strEffectShockWave = "", strEffectFlame = "", strEffectArrow = "", strEffectArrowInEnv = "";

    [Runtime] public SpawnPool? spawnPool;

    /// <summary>Templates of the homing shots, one for each colour of the skin.</summary>
    [Runtime] public List<MyTrail> myTrail = [];

    public Vector3 MuzzlePosition => (obFire.OrNull()?.Transform ?? Transform).Position;

    static Eff_BulletTrail? BulletTrail => ParticleEffects.instance?.effBulletTrail.OrNull()?.GetComponent<Eff_BulletTrail>();

    static SpawnPool FindTrailPool()
    {
        if (SpawnPool.Named(TrailPool) is { } existing)
            return existing;
        var poolObject = new SceneObject(TrailPool, parent: null, active: false);
        var pool = poolObject.AddComponent<SpawnPool>();
        pool.PoolName = TrailPool;
        poolObject.SetActive(true);
        return pool;
    }

    /// <summary>Fills the pools with a gun's projectiles before its first shot.</summary>
    void Preload(UpgradeWeaponRecord gun)
    {
        string picName = Tables.configItem.GetPicNameFromID(gun.idItem) ?? "";
        int skin = Game.SkinInUse(picName);
        var effects = EffectPoolManager.instance;
        switch ((GunType)gun.gunType)
        {
            case GunType.AutoAim:
                LoadTrails(picName, skin, []);
                FillPool(SpawnMyTrail, HomingTrails);
                break;
            case GunType.Lightning:
                effects.InitOneTime(strEffectLighting, Bolts);
                break;
            case GunType.ShockWave:
                effects.InitOneTime(strEffectShockWave = GetSkinEffect("EF_ShockWave", picName, skin), Projectiles);
                break;
            case GunType.Flame:
                effects.InitOneTime(strEffectFlame = GetSkinEffect("EF_Flame", picName, skin), Projectiles);
                break;
            case GunType.Crossbow:
                effects.InitOneTime(strEffectArrow = GetSkinEffect("EF_Arrow", picName, skin), Projectiles);
                effects.InitOneTime(strEffectArrowInEnv = GetSkinEffect("Arrow", picName, skin), Projectiles);
                break;
            case GunType.Sniper:
                PreloadLastShot();
                break;
            case GunType.ShotGun:
                FillPool(SpawnSmokeTrail, SmokeTrails);
                break;
        }
        if (skin > 0 && EventStatics.BulletEffectInfo.GetValueOrDefault(picName) is { } bursts && skin < bursts.Length && bursts[skin] != "")
            effects.InitOneTime(bursts[skin], Projectiles);
    }

    static string GetSkinEffect(string effect, string picName, int skin) =>
        skin > 0 && EventStatics.FlameBulletInfo.GetValueOrDefault(picName)?.Contains(skin) == true ? $"DataEvents/{effect}_{skin}" : "Effects/" + effect;

    void FillPool(Func<Vector3, SceneObject?> spawn, int count)
    {
        var spawned = new List<SceneObject?>();
        for (int i = 0; i < count; i++)
            spawned.Add(spawn(Gameplay.ZOMBIE_HIDDEN_PLACE));
        foreach (var trail in spawned)
            if (trail != null)
                Despawn(trail);
    }

    void LoadTrails() => LoadTrails(PicName, SkinInUse == null ? 0 : SkinIndex, QUtil.SplitColours(SkinInUse?.bulletTrailColor));

    /// <summary>A skin may have its own trails, with further ones for its further colours: "…_6", "…_6b", "…_6c".</summary>
    void LoadTrails(string picName, int skin, string[] colours)
    {
        string folder = EventStatics.TrailBulletInfo.GetValueOrDefault(picName)?.Contains(skin) == true ? "DataEvents" : "Effects";
        string skinPath = $"{folder}/MyTrail_{PicNameToFolderName.GetValueOrDefault(picName)}_{skin}";
        var skinTrail = skin > 0 ? BundleUtil.LoadGameObject(skinPath)?.GetComponent<MyTrail>() : null;
        if ((skinTrail ?? BundleUtil.LoadGameObject(CommonTrail)?.GetComponent<MyTrail>() ?? myTrail.FirstOrDefault()) is not { } trail)
            return;
        myTrail = [trail];
        for (int colour = 1; skinTrail != null && colour < colours.Length; colour++)
            if (BundleUtil.LoadGameObject($"{skinPath}{(char)('a' + colour)}")?.GetComponent<MyTrail>() is { } further)
                myTrail.Add(further);
    }

    public SceneObject? SpawnMyTrail(Vector3 pos) =>
        myTrail.Count == 0 ? null : ApplySkinColour(SpawnTrail(myTrail[myTrail.Count > 1 ? RandomSource.Engine.Next(0, myTrail.Count) : 0], pos));

    public SceneObject? SpawnSmokeTrail(Vector3 pos) => SpawnTrail(smokeTrail, pos);

    SceneObject? SpawnTrail(Component? template, Vector3 pos) => template == null ? null : spawnPool.OrNull()?.Spawn(template.SceneObject, pos);

    /// <summary>Returns a trail to its pool.</summary>
    public void Despawn(SceneObject obj) => spawnPool.OrNull()?.Despawn(obj);

    /// <summary>Fires a homing shot at a body part, or at a point of the scene.</summary>
    public void AutoAimEffectMove(ZombiePartDetectOnHit? part, Vector3 target, in HitInfo shot) =>
        SpawnMyTrail(MuzzlePosition)?.GetComponent<MyTrail>()?.Init(this, part, target, shot);

    public void SmokeTrailEffectMove(Vector3 target) => SpawnSmokeTrail(MuzzlePosition)?.GetComponent<SmokeTrail>()?.Init(this, target);

    public SceneObject? SpawnShockWave(Vector3 pos) => ApplySkinColour(EffectPoolManager.instance.SpawnEff(strEffectShockWave, pos));

    public SceneObject? SpawnFlame(Vector3 pos) => EffectPoolManager.instance.SpawnEff(strEffectFlame, pos);

    public SceneObject? SpawnArrow(Vector3 pos) => EffectPoolManager.instance.SpawnEff(strEffectArrow, pos);

    public void ShockWaveEffectMove(Vector3 target, in HitInfo shot)
    {
        if (SpawnShockWave(MuzzlePosition)?.GetComponent<ShockWave>() is { } wave)
            wave.Init(target, GetDamage(out bool isCrit), isCrit, shot);
        rings.OrNull()?.testPlay = true;
    }

    public void FlameEffectMove(Vector3 target, in HitInfo shot)
    {
        if (SpawnFlame(MuzzlePosition)?.GetComponent<Flame>() is { } flame)
            flame.Init(target, GetDamage(out bool isCrit), isCrit, shot);
    }

    public void ArrowEffectMove(Vector3 target, in HitInfo shot)
    {
        if (SpawnArrow(MuzzlePosition)?.GetComponent<Arrow>() is { } arrow)
            arrow.Init(target, GetDamage(out bool isCrit), isCrit, shot);
    }
}
