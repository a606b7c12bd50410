using System.Numerics;

namespace Morvane.Engine;

/// <summary>An object tree read from a file under content/, of which any number can be made.</summary>
public sealed class Template
{
    readonly List<WeakReference<SceneObject>> living = [];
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

    /// <summary>What its root object is called: the file's name, unless the file says otherwise.</summary>
    public string Name => blueprint.Name;

    /// <summary>All files that it is put together from.</summary>
    internal IReadOnlySet<string> Sources { get; private set; }

    /// <summary>Paths of the places, models and effects that it names, for whoever wants to load them ahead.</summary>
    internal IEnumerable<string> ShownResources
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

    /// <summary>
    /// An object made from it that belongs to no scene and never wakes, for those who look at a template before they copy it.
    /// </summary>
    public SceneObject Original
    {
        get
        {
            if (original == null)
            {
                original = blueprint.Build(SceneObject.MakeShelf().Transform);
                original.SetActive(blueprint.IsActive);
            }
            return original;
        }
    }

    /// <summary>Makes the tree, named "<c>name</c>(Clone)". Every setting is in place before any component wakes.</summary>
    public SceneObject Create(Transform? parent = null) => Create(parent, null);

    public SceneObject Create(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Create(parent, (position, rotation));

    SceneObject Create(Transform? parent, (Vector3 Position, Quaternion Rotation)? pose)
    {
        var made = blueprint.Build(parent.OrNull());
        made.Name = blueprint.CloneName;
        if (pose is var (position, rotation))
            made.Transform.SetPose(position, rotation);
        made.SetActive(blueprint.IsActive);
        if (ContentWatch.IsOn)
            living.Add(new WeakReference<SceneObject>(made));
        return made;
    }

    /// <summary>Makes its children, as objects at the top that wake together.</summary>
    internal void CreateScene()
    {
        isScene = true;
        blueprint.Build(null).ReleaseChildren();
    }

    /// <summary>Reads the files again and changes what was made from them before. If they are broken now, all stays.</summary>
    internal void Refresh()
    {
        var planner = new TemplatePlanner();
        if (planner.Plan(Path) is not { } changed)
            return;
        var (before, next) = (plan, new Blueprint(changed));
        (plan, blueprint, Sources) = (changed, next, planner.Sources);
        original?.DestroyNow();
        foreach (var reference in living)
            if (reference.TryGetTarget(out var root) && root != null)
                new TreeUpdate(before, changed, next).Apply(root);
        if (isScene)
            new TreeUpdate(before, changed, next).ApplyToScene(isCurrent: Path == "Scenes/" + Scenes.CurrentName);
        living.RemoveAll(static reference => !reference.TryGetTarget(out var root) || root == null);
    }
}
