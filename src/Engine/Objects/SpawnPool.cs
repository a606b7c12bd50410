using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// An object pool: hands out copies of templates and takes them back for reuse. Copies are children of the pool, and
/// inactive while they wait. Copies that other code has destroyed are skipped.
/// </summary>
public sealed class SpawnPool : Component
{
    static readonly PerRun<Dictionary<string, SpawnPool>> poolsByName = new(() => []);

    readonly Dictionary<SceneObject, Stack<SceneObject>> inactiveCopies = [];
    readonly Dictionary<SceneObject, SceneObject> templatesByCopy = [];    // by copy, spawned or waiting
    readonly List<SceneObject> spawned = [];
    SceneObject? inactiveParent;

    /// <summary>The name under which <see cref="Named"/> finds the pool; empty if only its owner uses it.</summary>
    public string PoolName { get; set; } = "";

    /// <summary>All spawned copies, oldest first.</summary>
    public IReadOnlyList<SceneObject> Spawned
    {
        get
        {
            spawned.RemoveAll(static copy => copy == null);
            return spawned;
        }
    }

    public static SpawnPool? Named(string name) => poolsByName.Value.GetValueOrDefault(name).OrNull();

    protected internal override void OnCreated()
    {
        if (PoolName != "")
            poolsByName.Value[PoolName] = this;
    }

    /// <summary>Returns a copy of the template at a position. It is active unless the caller wants to wake it later.</summary>
    public SceneObject Spawn(SceneObject template, Vector3 position = default, Quaternion? rotation = null, bool activate = true)
    {
        var copy = PopInactiveCopy(template) ?? CreateCopy(template);
        copy.Transform.SetPose(position, rotation ?? template.Transform.LocalRotation);
        spawned.Add(copy);
        if (activate)
            copy.SetActive(true);
        return copy;
    }

    public bool IsSpawned(SceneObject? copy) => copy is not null && spawned.Contains(copy);

    /// <summary>Whether this pool has made the object, spawned or waiting.</summary>
    public bool Owns(SceneObject? copy) => copy is not null && templatesByCopy.ContainsKey(copy);

    /// <summary>Returns a copy to the pool. False if it is not one of this pool's spawned copies.</summary>
    public bool Despawn(SceneObject copy)
    {
        if (!spawned.Remove(copy))
            return false;
        if (copy == null)
            return true;
        copy.SetActive(false);
        copy.Transform.SetParent(Transform, keepWorld: false);
        var template = templatesByCopy[copy];
        if (!inactiveCopies.TryGetValue(template, out var stack))
            inactiveCopies[template] = stack = new();
        stack.Push(copy);
        return true;
    }

    public void DespawnAll()
    {
        while (spawned.Count > 0)
            Despawn(spawned[^1]);
    }

    public void DestroySpawned()
    {
        foreach (var copy in spawned)
            DestroyCopy(copy);
        spawned.Clear();
    }

    /// <summary>Destroys all copies, spawned or waiting, and forgets their templates.</summary>
    public void Clear()
    {
        DestroySpawned();
        foreach (var stack in inactiveCopies.Values)
            foreach (var copy in stack)
                DestroyCopy(copy);
        inactiveCopies.Clear();
    }

    void DestroyCopy(SceneObject copy)
    {
        templatesByCopy.Remove(copy);
        if (copy != null)
            copy.DestroyNow();
    }

    SceneObject? PopInactiveCopy(SceneObject template)
    {
        if (inactiveCopies.TryGetValue(template, out var stack))
            while (stack.TryPop(out var copy))
                if (copy != null)
                    return copy;
        return null;
    }

    SceneObject CreateCopy(SceneObject template)
    {
        // Created below an inactive parent, so that it wakes only once it is in position.
        inactiveParent = inactiveParent.OrNull() ?? new SceneObject("Shelf", Transform, active: false);
        var copy = template.Copy(inactiveParent.Transform);
        copy.SetActive(false);
        copy.Transform.SetParent(Transform, keepWorld: false);
        templatesByCopy[copy] = template;
        return copy;
    }
}
