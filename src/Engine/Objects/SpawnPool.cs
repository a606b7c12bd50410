using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Hands out copies of templates and takes them back, so that what comes and goes all the time is not made anew. Copies hang
/// below the pool, inactive while they wait. Others may destroy copies: the pool then forgets them.
/// </summary>
public sealed class SpawnPool : Component
{
    static readonly PerRun<Dictionary<string, SpawnPool>> named = new(() => []);

    readonly Dictionary<SceneObject, Stack<SceneObject>> waiting = [];
    readonly Dictionary<SceneObject, SceneObject> templates = [];    // of every copy, out or waiting
    readonly List<SceneObject> spawned = [];
    SceneObject? shelf;

    /// <summary>The name by which others find the pool; empty for one that is known only to its owner.</summary>
    public string PoolName { get; set; } = "";

    /// <summary>Everything that is out, the oldest first.</summary>
    public IReadOnlyList<SceneObject> Spawned
    {
        get
        {
            spawned.RemoveAll(static copy => copy == null);
            return spawned;
        }
    }

    public static SpawnPool? Named(string name) => named.Value.GetValueOrDefault(name).OrNull();

    protected internal override void OnCreated()
    {
        if (PoolName != "")
            named.Value[PoolName] = this;
    }

    /// <summary>A copy of the template at a place, active unless it is to be woken later.</summary>
    public SceneObject Spawn(SceneObject template, Vector3 position = default, Quaternion? rotation = null, bool activate = true)
    {
        var copy = Take(template) ?? Make(template);
        copy.Transform.SetPose(position, rotation ?? template.Transform.LocalRotation);
        spawned.Add(copy);
        if (activate)
            copy.SetActive(true);
        return copy;
    }

    /// <summary>Whether the object is out.</summary>
    public bool IsSpawned(SceneObject? copy) => copy is not null && spawned.Contains(copy);

    /// <summary>Whether this pool has made the object, be it out or waiting.</summary>
    public bool Owns(SceneObject? copy) => copy is not null && templates.ContainsKey(copy);

    /// <summary>Takes a copy back; false when it is none of this pool's that are out.</summary>
    public bool Despawn(SceneObject copy)
    {
        if (!spawned.Remove(copy))
            return false;
        if (copy == null)
            return true;
        copy.SetActive(false);
        copy.Transform.SetParent(Transform, keepWorld: false);
        var template = templates[copy];
        if (!waiting.TryGetValue(template, out var stack))
            waiting[template] = stack = new();
        stack.Push(copy);
        return true;
    }

    public void DespawnAll()
    {
        while (spawned.Count > 0)
            Despawn(spawned[^1]);
    }

    /// <summary>Destroys all copies that are out.</summary>
    public void DestroySpawned()
    {
        foreach (var copy in spawned)
            Forget(copy);
        spawned.Clear();
    }

    /// <summary>Destroys all copies, out or waiting, and forgets their templates.</summary>
    public void Clear()
    {
        DestroySpawned();
        foreach (var stack in waiting.Values)
            foreach (var copy in stack)
                Forget(copy);
        waiting.Clear();
    }

    void Forget(SceneObject copy)
    {
        templates.Remove(copy);
        if (copy != null)
            copy.DestroyNow();
    }

    SceneObject? Take(SceneObject template)
    {
        if (waiting.TryGetValue(template, out var stack))
            while (stack.TryPop(out var copy))
                if (copy != null)
                    return copy;
        return null;
    }

    SceneObject Make(SceneObject template)
    {
        // Made where nothing is active, so that it wakes only in its place.
        shelf = shelf.OrNull() ?? new SceneObject("Shelf", Transform, active: false);
        var copy = template.Copy(shelf.Transform);
        copy.SetActive(false);
        copy.Transform.SetParent(Transform, keepWorld: false);
        templates[copy] = template;
        return copy;
    }
}
