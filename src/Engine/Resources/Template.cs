using System.Numerics;

namespace Morvane.Engine;

/// <summary>An object tree read from a file below content/, from which any number of instances can be created.</summary>
public sealed class Template
{
    readonly List<WeakReference<SceneObject>> instances = [];
    ObjectPlan plan;
    Blueprint blueprint;
    SceneObject? original;
    bool isScene;

    Template(string path, ObjectPlan plan, IReadOnlySet<string> sources) =>
        (Path, this.plan, blueprint, Sources) = (path, plan, new Blueprint(plan), sources);

    internal static Template? Read(string path)
    {
        var planner = new TemplatePlanner();
        return planner.Plan(path) is { } plan ? new Template(path, plan, planner.Sources) : null;
    }

    public string Path { get; }

    /// <summary>Name of the root object: the file's name, unless the file sets another one.</summary>
    public string Name => blueprint.Name;

    /// <summary>All files that define it.</summary>
    internal IReadOnlySet<string> Sources { get; private set; }

    /// <summary>Paths of the places, models and effects that it uses, for preloading.</summary>
    internal IEnumerable<string> VisibleResources
    {
        get
        {
            Type[] types = [.. blueprint.Objects.SelectMany(planned => planned.Components)];
            foreach (var assignment in blueprint.Assignments)
                if (assignment is { Setting.Name: "Path" or "Model", Value: PlannedValue.Shared { Value: string path } }
                    && (types[assignment.Component] == typeof(BattlePlace) || types[assignment.Component] == typeof(MeshCollider)
                        || types[assignment.Component] == typeof(Figure) || types[assignment.Component] == typeof(Effect)))
                    yield return path;
        }
    }

    /// <summary>An instance that belongs to no scene and never wakes. Used to inspect a template before it is copied.</summary>
    public SceneObject Original
    {
        get
        {
            if (original == null)
            {
                original = blueprint.Build(SceneObject.CreateInactiveParent().Transform);
                original.SetActive(blueprint.IsActive);
            }
            return original;
        }
    }

    /// <summary>Creates an instance, named "<c>name</c>(Clone)". All settings are assigned before any component wakes.</summary>
    public SceneObject Create(Transform? parent = null) => Create(parent, null);

    /// <summary>Creates an instance, and places it in world space.</summary>
    public SceneObject Create(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Create(parent, (position, rotation));

    SceneObject Create(Transform? parent, (Vector3 Position, Quaternion Rotation)? pose)
    {
        var instance = blueprint.Build(parent.OrNull());
        instance.Name = blueprint.CloneName;
        if (pose is var (position, rotation))
            instance.Transform.SetPose(position, rotation);
        instance.SetActive(blueprint.IsActive);
        if (ContentWatch.IsOn)
            instances.Add(new WeakReference<SceneObject>(instance));
        return instance;
    }

    /// <summary>Creates its children as root objects that wake together.</summary>
    internal void CreateScene()
    {
        isScene = true;
        blueprint.Build(null).ReleaseChildren();
    }

    /// <summary>Reads the files again and updates existing instances. If the files are invalid now, nothing changes.</summary>
    internal void Refresh()
    {
        var planner = new TemplatePlanner();
        if (planner.Plan(Path) is not { } newPlan)
            return;
        var (oldPlan, newBlueprint) = (plan, new Blueprint(newPlan));
        (plan, blueprint, Sources) = (newPlan, newBlueprint, planner.Sources);
        // The first tree that is built reports wrong methods, texts, sprites and icons.
        newBlueprint.Build(SceneObject.CreateInactiveParent().Transform).DestroyNow();
        if (original != null)                       // not replaced, because pools and other templates refer to it
            new TreeUpdate(oldPlan, newPlan, newBlueprint).Apply(original);
        foreach (var reference in instances)
            if (reference.TryGetTarget(out var root) && root != null)
                new TreeUpdate(oldPlan, newPlan, newBlueprint).Apply(root);
        if (isScene)
            new TreeUpdate(oldPlan, newPlan, newBlueprint).ApplyToScene(isCurrent: Path == "Scenes/" + Scenes.CurrentName);
        instances.RemoveAll(static reference => !reference.TryGetTarget(out var root) || root == null);
    }
}
