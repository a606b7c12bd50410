using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The object pool for everything that is visible for a short time: hit effects, explosions, health bars and bullet holes.
/// Templates are loaded once per run, by their resource path.
/// </summary>
public sealed partial class EffectPoolManager : SingletonMono<EffectPoolManager>
{
    const string PoolName = "EffectPoolManager", HealthBar = "Prefab/UI/HPBarZB", BulletHole = "Prefab/UI/HoleBulletEff";

    static readonly (string Path, int Count)[] preloaded =
    [
        ("Effects/sacredGround", 1), ("Prefab/UI/BigShop/EffTextChange", 5), (HealthBar, 5), (BulletHole, 5),
        ("Effects/FX Explosion Fireball Upward Small Ver 2", 1), ("Effects/EF_ExplosionStone_01", 1), ("Effects/EF_ZombiePortal", 1),
    ];

    readonly Dictionary<string, SceneObject?> poolPathResource = [];

    /// <summary>The health bar of each zombie or victim that has one.</summary>
    readonly Dictionary<SceneObject, SceneObject> diczbGO = [];

    [Runtime] public SpawnPool? pool;

    protected override void OnCreated()
    {
        pool = SpawnPool.Named(PoolName) ?? AddPool();
        // Blood and bullet holes only stick to floors and walls. If they hit a passing
        // zombie, they would be left hanging in the air.
        SurfaceDecals.Mask = GlobalLayersMask.GroundMask;
    }

    SpawnPool AddPool()
    {
        var created = new SceneObject("Pool", Transform, active: false).AddComponent<SpawnPool>();
        created.PoolName = PoolName;
        created.SceneObject.SetActive(true);
        return created;
    }

    /// <summary>Returns finished effects to the pool.</summary>
    protected override void OnFrame()
    {
        var spawned = pool?.Spawned ?? [];
        for (int i = spawned.Count - 1; i >= 0; i--)
            if (spawned[i].GetComponent<Effect>() is { IsAlive: false })
                pool!.Despawn(spawned[i]);
    }

    protected override void OnFirstFrame()
    {
        SceneObject.KeepAcrossScenes = true;
        LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
    }

    /// <summary>Creates the objects that battles need most, and puts them into the pool.</summary>
    public void InitAllResource()
    {
        foreach (var (path, count) in preloaded)
            InitEff(path, count);
        InitsEff(Tables.configEff.GetAllConfig());
        InitsEff(Tables.configSkillSpAbEff.GetAllConfig());
        pool?.DespawnAll();
    }

    public void InitsEff(List<EffConfig> rows)
    {
        foreach (var row in rows)
            if (row.type == "eff")
                InitEff(row.path, row.num);
    }

    public void InitsEff(List<SkillSpAbEffConfig> rows)
    {
        foreach (var row in rows)
            foreach (string step in (ReadOnlySpan<string>)[row.Step1, row.Step2, row.Step3, row.Step4, row.Step5, row.Step6])
                if (!string.IsNullOrEmpty(step))
                    InitEff(row.Folder + step, num: 5);
    }

    /// <summary>Adds this number of copies of a template to the pool.</summary>
    public void InitEff(string path, int num = 1)
    {
        if (pool == null || FindTemplate(path) is not { } template)
            return;
        var copies = new List<SceneObject>();
        for (int i = 0; i < num; i++)
            copies.Add(pool.Spawn(template, Gameplay.ZOMBIE_HIDDEN_PLACE, activate: false));
        foreach (var copy in copies)
            pool.Despawn(copy);
    }

    /// <summary>Adds copies of a template to the pool, unless it was requested before.</summary>
    public void InitOneTime(string path, int num)
    {
        if (!poolPathResource.ContainsKey(path))
            InitEff(path, num);
    }

    SceneObject? FindTemplate(string path)
    {
        if (poolPathResource.TryGetValue(path, out var cached))
            return cached;
        // Missing templates are remembered too, because some are requested with every hit.
        return poolPathResource[path] = Resources.FindFile(path, ".yaml") == null ? null : Resources.Template(path)?.Original;
    }

    /// <summary>
    /// Returns an active copy. It is placed before it is activated, so that its first particles start at the right position.
    /// </summary>
    public SceneObject? SpawnEff(string effPath, Vector3 position, Quaternion? rotation = null) =>
        pool != null && FindTemplate(effPath) is { } template ? pool.Spawn(template, position, rotation) : null;

    /// <summary>Returns an active copy that belongs to the interface, at a position in the interface's world.</summary>
    public SceneObject? SpawnOnScreen(string effPath, Vector3 position)
    {
        if (pool == null || FindTemplate(effPath) is not { } template)
            return null;
        var copy = pool.Spawn(template, activate: false);
        copy.Transform.SetParent(Screens._UIcamera, keepWorld: false);
        copy.Transform.Position = position;
        copy.SetActive(true);
        return copy;
    }

    public void DeSpawnEff(Transform? transform)
    {
        if (transform == null || pool == null || pool.Despawn(transform.SceneObject) || pool.Owns(transform.SceneObject))
            return;
        Log.Warning($"{transform.SceneObject} does not belong to the effect pool, and is destroyed");
        transform.SceneObject.DestroyNow();
    }

    public void DeSpawnEffByTime(Transform transform, float delaySeconds) => StartRoutine(DeSpawnLater(transform, delaySeconds));

    IEnumerator<Wait> DeSpawnLater(Transform transform, float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        if (transform != null && transform.SceneObject.ActiveSelf)
            DeSpawnEff(transform);
    }

    /// <summary>Shows the remaining health of a zombie or victim, from 0 to 1.</summary>
    public void ShowHPBarZB(SceneObject go, float valueSlider, ShowHPType type)
    {
        if (valueSlider < 0 || GetHPBarFree(go)?.GetComponent<HealthBar>() is not { } bar)
            return;
        bar.goStick = go;
        switch (type)
        {
            case ShowHPType.Total: bar.SetHPZB(valueSlider); break;
            case ShowHPType.Hat: bar.SetHPHat(valueSlider); break;
            case ShowHPType.Shield: bar.SetHPShield(valueSlider); break;
            case ShowHPType.Victim: bar.SetHPVictim(valueSlider); break;
        }
    }

    /// <summary>Returns the health bar of a zombie or victim. If it has none, it gets one from the pool.</summary>
    public SceneObject? GetHPBarFree(SceneObject owner)
    {
        // A bar that has returned to the pool may belong to another zombie by now.
        if (diczbGO.GetValueOrDefault(owner).OrNull() is { ActiveInHierarchy: true } existingBar && existingBar.GetComponent<HealthBar>()?.goStick == owner)
            return existingBar;
        if (SpawnOnScreen(HealthBar, Vector3.Zero) is not { } bar)
            return null;
        return diczbGO[owner] = bar;
    }

    /// <summary>Shows a bullet hole on the interface, immediately or after a delay.</summary>
    public SceneObject? ShowHoldBullet(Vector3 pos, float r, float destroyTime, float delay)
    {
        if (SpawnOnScreen(BulletHole, pos) is not { } hole)
            return null;
        StartRoutine(ShowHoldBulletDelay(pos, r, destroyTime, delay, hole));
        return hole;
    }

    static IEnumerator<Wait> ShowHoldBulletDelay(Vector3 pos, float distance, float destroyTime, float delaySeconds, SceneObject hole)
    {
        if ((int)(delaySeconds * 1000) != 0)
        {
            hole.SetActive(false);
            yield return Wait.Seconds(delaySeconds);
            hole.SetActive(true);
        }
        hole.GetComponent<HoleBulletEff>()?.ShowMe(pos, distance, destroyTime);
    }

    public void DeSpawnAllArrow() => Arrow.RemoveAllArrowInEnv(root: null, pool.OrNull()?.Transform);

    void LoadingSceneEnd()
    {
        if (Game.curSceneID == SceneID.Map)
            diczbGO.Clear();
    }
}
