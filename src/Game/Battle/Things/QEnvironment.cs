using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Places tanks in the scene, and triggers their explosions when they are shot.</summary>
public sealed class QEnvironment : SingletonMono<QEnvironment>
{
    const float FireworkSeconds = 4.25f;

    /// <summary>Minimum distance between two objects in metres.</summary>
    const float MinDistance = 1;

    /// <summary>The pool of the tanks and event objects, on a child of this object.</summary>
    public SpawnPool? environmentPool;

    /// <summary>Paths of the templates, in the order of <see cref="eEnvironment"/>.</summary>
    public string[] itemPrefabs = [];

    /// <summary>Hit boxes of the objects in the pool.</summary>
    [Runtime] public List<FastCollider> fastColliderSpawned = [];

    /// <summary>Creates a tank at a free spot of the scene, if there is one.</summary>
    public void CreateEnvironment() => CreateAtFreeSpot(Tables.configEnvironmentPosition);

    /// <summary>
    /// Creates an object at a free spot. The spots are chosen at random, and none is repeated before all have been used,
    /// even in later battles. Live events use the same spots, so occupied ones are skipped.
    /// </summary>
    void CreateAtFreeSpot(ConfigEnvironmentPosition? spots)
    {
        ushort scene = (ushort)Game.curSceneID;
        // Enough draws for the rest of the last round and a complete one
        for (int draws = 2 * (spots?.GetMaxNumberEnvironmentInScence(scene) ?? 0); draws > 0; draws--)
            if (spots!.GetRadomPosition(scene) is { } spot && !IsOccupied(spot.position))
            {
                CreateEnvironment((int)spot.typeEnviroment, spot.position);
                break;
            }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    bool IsOccupied(Vector3 position) =>
        environmentPool.OrNull()?.Spawned.Any(item => Vector3.Distance(item.Transform.Position, position) < MinDistance) == true;

    public void CreateEnvironment(int type, Vector3 position)
    {
        var rotation = Angles.ToRotation(new Vector3(0, RandomSource.Engine.Next(0, 360), 0));
        SpawnItem(type, position, rotation)?.GetComponent<ControlDynamicObject>()?.Init(eDynamicObject.Environment);
    }

    public SceneObject? SpawnItem(int index, Vector3 position, Quaternion rotation)
    {
        if (environmentPool == null || index >= itemPrefabs.Length || Resources.Template(itemPrefabs[index])?.Original is not { } template)
            return null;
        var item = environmentPool.Spawn(template, position, rotation);
        if (item.GetComponent<ZombiePartDetectOnHit>() is { } detector)
        {
            detector.Init();
            fastColliderSpawned.Add(detector.fastCollider!);
        }
        return item;
    }

    /// <summary>Creates the object that the player has to shoot for a quest of the live event.</summary>
    public void CreateEventObject()
    {
        if (Game.lazyEventController.OrNull() is not { } liveEvent || !liveEvent.isValidEventTimeAndDownloadDone()
            || !liveEvent.HaveQuestShotEventObject())
            return;
        CreateAtFreeSpot(liveEvent.configEventObjectPos);
    }

    public void DestroyEnvironment(SceneObject obj, eTypeDynamicObject typeDynamicObject)
    {
        var player = Game.player.OrNull();
        switch (typeDynamicObject)
        {
            case eTypeDynamicObject.EventObject:
                SoundManager.instance.PlayBlast(EffectID.Firework_Lunarnewyear, obj.Transform.Position);
                StartRoutine(Despawn(obj, FireworkSeconds));
                break;
            case eTypeDynamicObject.LiquidNitrogen:
                player?.UseNovaSpAb(obj.Transform.Position);
                Despawn(obj);
                break;
            case eTypeDynamicObject.FuelTank:
                player?.UseFireEnvirSpAb(obj.Transform.Position);
                Despawn(obj);
                break;
            default:
                return;
        }
        PlayerActions.ObjectDestroyed(typeDynamicObject);
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    public void Despawn(SceneObject obj)
    {
        if (obj.GetComponent<ZombiePartDetectOnHit>() is { fastCollider: { } collider })
            fastColliderSpawned.Remove(collider);
        environmentPool.OrNull()?.Despawn(obj);
    }

    public IEnumerator<Wait> Despawn(SceneObject obj, float time)
    {
        yield return Wait.Seconds(time);
        Despawn(obj);
    }

    public void DespawnAll()
    {
        fastColliderSpawned.Clear();
        environmentPool.OrNull()?.DespawnAll();
    }

    /// <summary>Whether a tank is left. Objects of live events do not count.</summary>
    public bool StillHaveObjectOnMap() => environmentPool.OrNull()?.Spawned.Any(static item =>
        item.GetComponent<ControlDynamicObject>() is { typeDynamicObject: not eTypeDynamicObject.EventObject }) == true;
}
