using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Where zombies come from and go back to. Of each kind that a battle needs one is prepared; all others are its copies, and live
/// many lives.
/// </summary>
public sealed partial class ZombiePoolManager : Component
{
    const string PoolName = "Zombie", Folder = "Prefab/Zombie/";

    /// <summary>The kinds in the order in which they are loaded.</summary>
    static readonly (ZombieModel Kind, string Template)[] kinds =
    [
        (ZombieModel.Homeless, "MaleZombieHigh_NoMecanim"),
        (ZombieModel.Machinist, "MaleZombieMachinist_NoMecanim"),
        (ZombieModel.Venom, "MaleZombieVenom_NoMecanim"),
        (ZombieModel.Policeman, "ZombiePoliceman_NoMecanim"),
        (ZombieModel.Dog, "MaleZombieDog_NoMecanim"),
        (ZombieModel.Boomer, "Z_Bombmer"),
        (ZombieModel.Desmodus, "Z_Desmodus"),
        (ZombieModel.CrawlCeiling, "MaleZombieCrawl_NoMecanim"),
        (ZombieModel.Toad, "Z_Toad"),
        (ZombieModel.Scientist, "Z_Scientist_NoMecanim"),
        (ZombieModel.Rocky, "MaleZombieBoss1_NoMecanim"),
        (ZombieModel.Troll, "Z_Troll"),
        (ZombieModel.Butcher, "Z_Boss_Butcher_NoMecanim"),
    ];

    readonly List<ZombieBase> listZombies = [];

    /// <summary>The prepared one of each kind.</summary>
    [Runtime] public Transform?[] zombiePrefabs = new Transform?[(int)ZombieModel.Count];

    /// <summary>Everybody who was handed out and has not come back, the dying too.</summary>
    [Runtime] public List<ZombieBase> zombiesSpawned = [];

    [Runtime] public SpawnPool? pool;

    static QSystem Game => QSystem.instance;

    protected override void OnCreated()
    {
        // What falls off a zombie or from it begins inside the box by which the scene knows the living.
        foreach (var falls in (ReadOnlySpan<QLayer>)[QLayer.Bip, QLayer.ZombiePart, QLayer.Equipment])
        {
            Layers.SetMeet((int)falls, (int)QLayer.Zombie, false);
            if (falls != QLayer.Bip)
                Layers.SetMeet((int)falls, (int)QLayer.Bip, false);
        }
        SurfaceMarks.Mask = ~GlobalLayersMask.Moving;
        pool = SpawnPool.Named(PoolName) ?? GetComponent<SpawnPool>();
        if (pool != null)
            return;
        pool = SceneObject.AddComponent<SpawnPool>();
        pool.PoolName = PoolName;
    }

    /// <param name="checkAvailable">Leaves out what the battle does not bring.</param>
    public void LoadZombiePrefabs(bool checkAvailable)
    {
        foreach (var (kind, template) in kinds)
            LoadZombiePrefab(kind, Folder + template, checkAvailable, Game.Mode.BringsLater(kind));
    }

    /// <summary>What zombies of a kind are made from; none for a kind that is not there yet.</summary>
    public static Template? TemplateOf(ZombieModel kind)
    {
        string path = Folder + Array.Find(kinds, known => known.Kind == kind).Template;
        return Resources.FindFile(path, ".yaml") == null ? null : Resources.Template(path);
    }

    public void LoadZombiePrefab(ZombieModel zombieType, string resourcePath, bool checkAvailable, bool isEndless)
    {
        if (zombiePrefabs[(int)zombieType] != null
            || (checkAvailable && !isEndless && Gameplay.instance.MaxZombieSpawnInBattle(zombieType) < 1)
            || Resources.FindFile(resourcePath, ".yaml") == null || Resources.Template(resourcePath) is not { } template)
            return;
        var shelf = new SceneObject(template.Name, Transform, active: false);
        var first = template.Create(shelf.Transform);
        zombiePrefabs[(int)zombieType] = first.Transform;
        first.GetComponent<ZombieBase>()?.InitMeshes();
    }

    /// <summary>Lets go of the kinds that the coming battle does not bring.</summary>
    public void ClearZombiePrefabs()
    {
        for (int kind = 0; kind < zombiePrefabs.Length; kind++)
            if (zombiePrefabs[kind].OrNull() is { } first && Gameplay.instance.MaxZombieSpawnInBattle((ZombieModel)kind) == 0)
            {
                first.Parent!.SceneObject.DestroyNow();
                zombiePrefabs[kind] = null;
                ZombieModelData.instance.Forget((ZombieModel)kind);
            }
    }

    /// <summary>None for a kind that is not loaded, or a number that the table does not know.</summary>
    public Transform? SpawnZombieType(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth) =>
        Take(zombieType, zombieId, position, needInit, biasHealth, isAwake: true);

    Transform? Take(ZombieModel zombieType, int zombieId, Vector3 position, bool needInit, float biasHealth, bool isAwake)
    {
        if (pool == null || zombiePrefabs[(int)zombieType].OrNull() is not { } first)
            return null;
        if (needInit && Game.GetConfigZombie().GetZombieRecord(zombieId) == null)
        {
            Log.Error($"There is no zombie {zombieId} to send into battle");
            return null;
        }
        var zombie = pool.Spawn(first.SceneObject, position, activate: isAwake);
        if (needInit && zombie.GetComponent<ZombieBase>() is { } self)
        {
            self.Init(zombieId, biasHealth);
            zombiesSpawned.Add(self);
        }
        return zombie.Transform;
    }

    public void DeSpawnZombie(Transform transform)
    {
        if (pool?.Despawn(transform.SceneObject) == true && transform.GetComponent<ZombieBase>() is { } zombie)
            zombiesSpawned.Remove(zombie);
    }

    /// <summary>For a battle that is fought again: nobody is left over.</summary>
    public void DeSpawnAll()
    {
        zombiesSpawned.Clear();
        pool?.DestroySpawned();
    }

    /// <summary>Lets go of everybody, also of those who wait.</summary>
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

    /// <summary>Everybody who is out, in one list that is filled anew each time.</summary>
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

    /// <summary>The player has fired.</summary>
    public void ZombieHearShot()
    {
        foreach (var zombie in zombiesSpawned)
            if (zombie.livingState == ZombieLivingState.ZOMBIE_LIVING)
                zombie.HearShot();
    }
}
