namespace Morvane.Engine;

/// <summary>All objects of a run: the root objects of all scenes, and the components that each phase has to call.</summary>
public sealed class World
{
    static readonly PerRun<World> current = new(() => new World());

    readonly PhaseList[] phases = [.. Enumerable.Range(0, Phase.Count).Select(static phase => new PhaseList(phase))];

    /// <summary>The components whose OnFirstFrame is still to be called.</summary>
    readonly List<Component> firstFrames = [];

    readonly List<(Destroyable Target, double DueTime)> pendingDestruction = [];
    readonly Stack<List<Component>> unusedLists = new();

    public static World Current => current.Value;

    /// <summary>The objects without a parent, in the order in which they were added.</summary>
    public List<SceneObject> Roots { get; } = [];

    internal RoutineList Routines { get; } = new();

    internal void Register(Component component)
    {
        for (int phase = 0; phase < Phase.Count; phase++)
            if (TakesPartIn(component, phase))
                phases[phase].Add(component);
        if (!component.HasHadFirstFrame)
            firstFrames.Add(component);
    }

    internal void Unregister(Component component)
    {
        for (int phase = 0; phase < Phase.Count; phase++)
            if (TakesPartIn(component, phase))
                phases[phase].MarkInactive();
    }

    /// <summary>Whether the component overrides the callback of a phase, whose flag is the bit with the phase's number.</summary>
    static bool TakesPartIn(Component component, int phase) => ((int)component.Callbacks.Overridden & (1 << phase)) != 0;

    /// <summary>Calls OnFirstFrame on new components before they take part in a phase.</summary>
    internal void RunFirstFrames()
    {
        for (int i = 0; i < firstFrames.Count; i++)
        {
            var component = firstFrames[i];
            if (component.HasHadFirstFrame || !component.IsActive)
                continue;
            component.HasHadFirstFrame = true;
            if ((component.Callbacks.Overridden & Callbacks.FirstFrame) == 0)
                continue;
            try
            {
                component.OnFirstFrame();
            }
            catch (Exception error)
            {
                Log.Error(component, error);
            }
        }
        firstFrames.Clear();
    }

    /// <summary>Calls the callback of a <see cref="Phase"/> on all active components that override it.</summary>
    internal void Run(int phase)
    {
        RunFirstFrames();
        phases[phase].Run();
    }

    internal void DestroyLater(Destroyable target, float after = 0) =>
        pendingDestruction.Add((target, after > 0 ? Clock.Time + after : 0));

    /// <summary>Destroys what <see cref="DestroyLater"/> has scheduled, if it is due.</summary>
    internal void RemoveDestroyed()
    {
        int kept = 0;
        // Removing an object may destroy others: they are appended, and removed in the same pass.
        for (int i = 0; i < pendingDestruction.Count; i++)
        {
            var (target, dueTime) = pendingDestruction[i];
            if (dueTime > Clock.Time)
                pendingDestruction[kept++] = pendingDestruction[i];
            else if (target is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else
                ((Component)target).DestroyNow();
        }
        pendingDestruction.RemoveRange(kept, pendingDestruction.Count - kept);
    }

    /// <summary>
    /// Calls a callback on every active component that overrides it. Used for events that are too rare for a separate list.
    /// </summary>
    internal void Broadcast(Callbacks callback, Action<Component> call)
    {
        foreach (var component in FindAll<Component>())
            if ((component.Callbacks.Overridden & callback) != 0 && component.IsActive)
                try
                {
                    call(component);
                }
                catch (Exception error)
                {
                    Log.Error(component, error);
                }
    }

    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash];
        foreach (var root in Roots)
            if (Find(root, first, slash < 0 ? null : path[(slash + 1)..]) is { } found)
                return found;
        return null;
    }

    static SceneObject? Find(SceneObject current, string name, string? remainingPath)
    {
        if (!current.ActiveInHierarchy)
            return null;
        if (current.Name == name)
        {
            if (remainingPath == null)
                return current;
            if (current.Transform.Find(remainingPath)?.SceneObject is { ActiveInHierarchy: true } found)
                return found;
        }
        foreach (var child in current.Transform)
            if (Find(child.SceneObject, name, remainingPath) is { } found)
                return found;
        return null;
    }

    public SceneObject? FindWithTag(string tag)
    {
        foreach (var transform in FindAll<Transform>())
            if (transform.SceneObject.Tag == tag)
                return transform.SceneObject;
        return null;
    }

    public T? FindFirst<T>() where T : class
    {
        foreach (var root in Roots)
            if (FindFirstActive<T>(root) is { } found)
                return found;
        return null;
    }

    static T? FindFirstActive<T>(SceneObject current) where T : class
    {
        if (!current.ActiveInHierarchy)
            return null;
        for (int i = 0; i < current.Components.Count; i++)        // runs in every frame, where an enumerator would be allocated
            if (current.Components[i] is T found && current.Components[i].Enabled)
                return found;
        foreach (var child in current.Transform)
            if (FindFirstActive<T>(child.SceneObject) is { } found)
                return found;
        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots)
            root.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    internal List<Component> RentList() => unusedLists.TryPop(out var list) ? list : [];

    internal void ReturnList(List<Component> list)
    {
        list.Clear();
        unusedLists.Push(list);
    }
}
