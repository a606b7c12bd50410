using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The pool of zombies. For each kind that a battle needs, one zombie is loaded; all
/// others are its copies, which are reused.
/// </summary>
public sealed partial class ZombiePoolManager : Component
{
    const string PoolName = "Zombie", Folder = "Prefab/Zombie/";

    const int DefaultName = TextId.CommonZombie;

    /// <summary>
    /// What must be known about a kind before any zombie of it is loaded. Everything
    /// else is defined by <see cref="ZombieBase"/>.
    /// </summary>
    /// <param name="Name">Text id of its name.</param>
    /// <param name="Step">The step of a battle's loading that loads its models.</param>
    /// <param name="Caption">Name of that step; null for the name of the kind.</param>
    internal readonly record struct KindRow(ZombieModel Kind, string Template, int Name, int Step = 80, string? Caption = null);

    /// <summary>All kinds, in the order in which they are loaded.</summary>
    internal static readonly KindRow[] kinds =
    [
        new(ZombieModel.Homeless, "MaleZombieHigh_NoMecanim", DefaultName, 73),
        new(ZombieModel.Machinist, "MaleZombieMachinist_NoMecanim", TextId.MachinistZombie, 77),
        new(ZombieModel.Venom, "MaleZombieVenom_NoMecanim", TextId.VenomZombie, 78),
        new(ZombieModel.Policeman, "ZombiePoliceman_NoMecanim", TextId.PoliceZombie, 79),
        new(ZombieModel.Dog, "MaleZombieDog_NoMecanim", TextId.DogZombie, 76),
        new(ZombieModel.Boomer, "Z_Bombmer", 172, 81),        // the text "Bomber", which has no name in TextId
        new(ZombieModel.Desmodus, "Z_Desmodus", TextId.BatZombie, 82),
        new(ZombieModel.CrawlCeiling, "MaleZombieCrawl_NoMecanim", TextId.SpiderZombie, 74, "Spider"),
        new(ZombieModel.Toad, "Z_Toad", TextId.Toad, 84),
        new(ZombieModel.Scientist, "Z_Scientist_NoMecanim", TextId.Professor, 86),
        new(ZombieModel.Rocky, "MaleZombieBoss1_NoMecanim", TextId.RockyZombie, 75),
        new(ZombieModel.Troll, "Z_Troll", DefaultName, 83),
        new(ZombieModel.Butcher, "Z_Boss_Butcher_NoMecanim", DefaultName, 85),
    ];

    readonly List<ZombieBase> listZombies = [];

    /// <summary>The loaded zombie of each kind, from which the others are copied.</summary>
    [Runtime] public Transform?[] zombiePrefabs = new Transform?[(int)ZombieModel.Count];

    /// <summary>All spawned zombies, including the dying.</summary>
    [Runtime] public List<ZombieBase> zombiesSpawned = [];

    [Runtime] public SpawnPool? pool;

    protected override void OnCreated()
    {
        // What falls off or from a zombie starts inside the collider of the living zombie, so the two must not collide.
        foreach (var layer in (ReadOnlySpan<QLayer>)[QLayer.Bip, QLayer.ZombiePart, QLayer.Equipment])
        {
            Layers.SetShouldCollide((int)layer, (int)QLayer.Zombie, false);
            if (layer != QLayer.Bip)
                Layers.SetShouldCollide((int)layer, (int)QLayer.Bip, false);
        }
        SurfaceDecals.Mask = ~GlobalLayersMask.Moving;
        pool = SpawnPool.Named(PoolName) ?? GetComponent<SpawnPool>();
        if (pool != null)
            return;
        pool = SceneObject.AddComponent<SpawnPool>();
        pool.PoolName = PoolName;
    }

    /// <param name="checkAvailable">Whether to skip kinds that the battle does not contain.</param>
    public void LoadZombiePrefabs(bool checkAvailable)
    {
        foreach (var row in kinds)
            LoadZombiePrefab(row.Kind, Folder + row.Template, checkAvailable, Game.Mode.SpawnsInLaterWaves(row.Kind));
    }

    /// <summary>Returns the text id of a kind's name.</summary>
    public static int NameOf(ZombieModel kind) => Array.Find(kinds, row => row.Kind == kind) is { Name: not 0 } known ? known.Name : DefaultName;

    /// <summary>Returns the template of a kind; null if the kind does not exist yet.</summary>
    public static Template? TemplateOf(ZombieModel kind)
    {
        string path = Folder + Array.Find(kinds, row => row.Kind == kind).Template;
        return Resources.FindFile(path, ".yaml") == null ? null : Resources.Template(path);
    }

    public void LoadZombiePrefab(ZombieModel zombieType, string resourcePath, bool checkAvailable, bool isEndless)
    {
        if (zombiePrefabs[(int)zombieType] != null
            || (checkAvailable && !isEndless && Battle.MaxZombieSpawnInBattle(zombieType) < 1)
            || Resources.FindFile(resourcePath, ".yaml") == null || Resources.Template(resourcePath) is not { } template)
            return;
        var inactiveParent = new SceneObject(template.Name, Transform, active: false);
        var original = template.Create(inactiveParent.Transform);
        zombiePrefabs[(int)zombieType] = original.Transform;
        original.GetComponent<ZombieBase>()?.InitMeshes();
    }

    /// <summary>Unloads the kinds that the coming battle does not contain.</summary>
    public void ClearZombiePrefabs()
    {
        for (int kind = 0; kind < zombiePrefabs.Length; kind++)
            if (zombiePrefabs[kind].OrNull() is { } original && Battle.MaxZombieSpawnInBattle((ZombieModel)kind) == 0)
            {
                original.Parent!.SceneObject.DestroyNow();
                zombiePrefabs[kind] = null;
                ZombieModelData.instance.Unload((ZombieModel)kind);
            }
    }

    /// <summary>Returns null if the kind is not loaded, or if the table does not contain the id.</summary>
    public Transform? SpawnZombieType(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth) =>
        SpawnFromPool(zombieType, zombieId, position, needInit, biasHealth, isActive: true);

    Transform? SpawnFromPool(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float healthFactor, bool isActive)
    {
        if (pool == null || zombiePrefabs[(int)zombieType].OrNull() is not { } original)
            return null;
        if (needInit && Game.GetConfigZombie().GetZombieRecord(zombieId) == null)
        {
            Log.Error($"There is no zombie {zombieId} to send into battle");
            return null;
        }
        var zombie = pool.Spawn(original.SceneObject, position, activate: isActive);
        if (needInit && zombie.GetComponent<ZombieBase>() is { } component)
        {
            component.Init(zombieId, healthFactor);
            zombiesSpawned.Add(component);
        }
        return zombie.Transform;
    }

    public void DeSpawnZombie(Transform transform)
    {
        if (pool?.Despawn(transform.SceneObject) == true && transform.GetComponent<ZombieBase>() is { } zombie)
            zombiesSpawned.Remove(zombie);
    }

    /// <summary>Removes all zombies, for a replay of the battle.</summary>
    public void DeSpawnAll()
    {
        zombiesSpawned.Clear();
        pool?.DestroySpawned();
    }

    /// <summary>Destroys all zombies, including those that wait in the pool.</summary>
    public void ClearPool()
    {
        zombiesSpawned.Clear();
        pool?.Clear();
        ClearOther();
    }

    /// <summary>Destroys the poison that is still in the air.</summary>
    public void ClearOther()
    {
        foreach (var thrown in GetComponentsInChildren<OBThrowByZombie>())
            if (thrown.Transform.Parent == Transform && thrown.Name.Contains("Poison"))
                thrown.SceneObject.Destroy();
    }

    /// <summary>All zombies that the pool has handed out, in a list that is reused.</summary>
    public List<ZombieBase> Zombies
    {
        get
        {
            listZombies.Clear();
            foreach (var spawned in pool?.Spawned ?? [])
                if (spawned.GetComponent<ZombieBase>() is { } zombie)
                    listZombies.Add(zombie);
            return listZombies;
        }
    }

    public int NumOfActiveZombie()
    {
        int living = 0;
        foreach (var zombie in zombiesSpawned)
            living += zombie.livingState == ZombieLivingState.ZOMBIE_LIVING ? 1 : 0;
        return living;
    }

    /// <summary>Called when the player has fired.</summary>
    public void ZombieHearShot()
    {
        foreach (var zombie in zombiesSpawned)
            if (zombie.livingState == ZombieLivingState.ZOMBIE_LIVING)
                zombie.HearShot();
    }
}
