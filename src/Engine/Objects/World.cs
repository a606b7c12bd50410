namespace Morvane.Engine;

/// <summary>All objects of a run: the root objects of all scenes, and the components that each phase has to call.</summary>
public sealed class World
{
    static readonly PerRun<World> current = new(() => new World());

    readonly PhaseList[] phases = [new(0), new(1), new(2), new(3), new(4)];
    readonly List<Component> firstFrames = [];
    readonly List<(Destroyable Thing, double Due)> leaving = [];
    readonly Stack<List<Component>> spareLists = new();

    public static World Current => current.Value;

    /// <summary>The objects without a parent, in the order in which they were added.</summary>
    public List<SceneObject> Roots { get; } = [];

    internal RoutineList Routines { get; } = new();

    internal void Join(Component component)
    {
        var overridden = component.Callbacks.Overridden;
        for (int phase = 0; phase < Phase.Count; phase++)
            if (((int)overridden & (1 << phase)) != 0)
                phases[phase].Join(component);
        if (!component.HadFirstFrame)
            firstFrames.Add(component);
    }

    internal void Leave(Component component)
    {
        for (int phase = 0; phase < Phase.Count; phase++)
            if (((int)component.Callbacks.Overridden & (1 << phase)) != 0)
                phases[phase].Leave();
    }

    /// <summary>Calls OnFirstFrame on new components before they take part in a phase.</summary>
    internal void RunFirstFrames()
    {
        for (int i = 0; i < firstFrames.Count; i++)
        {
            var component = firstFrames[i];
            if (component.HadFirstFrame || !component.IsActive)
                continue;
            component.HadFirstFrame = true;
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

    internal void Run(int phase)
    {
        RunFirstFrames();
        phases[phase].Run();
    }

    internal void DestroyLater(Destroyable thing, float after = 0) =>
        leaving.Add((thing, after > 0 ? Clock.Time + after : 0));

    internal void RemoveDestroyed()
    {
        int kept = 0;
        // Removing an object may destroy others: they are appended, and removed in the same pass.
        for (int i = 0; i < leaving.Count; i++)
        {
            var (thing, due) = leaving[i];
            if (due > Clock.Time)
                leaving[kept++] = leaving[i];
            else if (thing is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else
                ((Component)thing).DestroyNow();
        }
        leaving.RemoveRange(kept, leaving.Count - kept);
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

    static SceneObject? Find(SceneObject place, string name, string? below)
    {
        if (!place.ActiveInHierarchy)
            return null;
        if (place.Name == name)
        {
            if (below == null)
                return place;
            if (place.Transform.Find(below)?.SceneObject is { ActiveInHierarchy: true } found)
                return found;
        }
        foreach (var child in place.Transform)
            if (Find(child.SceneObject, name, below) is { } found)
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
            if (FirstActive<T>(root) is { } found)
                return found;
        return null;
    }

    static T? FirstActive<T>(SceneObject place) where T : class
    {
        if (!place.ActiveInHierarchy)
            return null;
        for (int i = 0; i < place.Components.Count; i++)        // runs in every frame, where an enumerator would be allocated
            if (place.Components[i] is T found && place.Components[i].Enabled)
                return found;
        foreach (var child in place.Transform)
            if (FirstActive<T>(child.SceneObject) is { } found)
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

    internal List<Component> RentList() => spareLists.TryPop(out var list) ? list : [];

    internal void ReturnList(List<Component> list)
    {
        list.Clear();
        spareLists.Push(list);
    }
}
