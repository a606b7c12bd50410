using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>A template that is parsed and ready for building trees. Everything is referred to by its index.</summary>
sealed class Blueprint
{
    /// <param name="Parent">
    /// Index of the parent in <see cref="Objects"/>; -1 for the root. Parents come before their children.
    /// </param>
    /// <param name="FirstComponent">Index of its first component among those of all objects.</param>
    public readonly record struct PlannedObject(
        string Name, int Parent, bool IsActive, Vector3 Position, Quaternion Rotation, Vector3 Scale, int Layer, string Tag,
        int FirstComponent, Type[] Components);

    public readonly record struct Assignment(
        int Component, Setting Setting, PlannedValue Value, YamlNode Source, TemplateFile File);

    readonly List<PlannedObject> objects = [];
    readonly List<Assignment> assignments = [];

    /// <summary>The empty lists of the last build, for reuse by the next one; null while a build uses them.</summary>
    BuiltTree? spareTree;

    bool isChecked;

    public string Name { get; }

    public string CloneName { get; }

    public bool IsActive { get; }

    public IReadOnlyList<PlannedObject> Objects => objects;

    public IReadOnlyList<Assignment> Assignments => assignments;

    public int ComponentCount { get; private set; }

    public Blueprint(ObjectPlan root)
    {
        (Name, CloneName, IsActive) = (root.Name, root.Name + "(Clone)", root.IsActive);
        Add(root, -1, new TemplateIndex(root));
    }

    void Add(ObjectPlan plan, int parent, TemplateIndex index)
    {
        int ownIndex = objects.Count;
        objects.Add(new PlannedObject(plan.Name, parent, plan.IsActive, plan.Position, Angles.ToRotation(plan.EulerAngles), plan.Scale, plan.Layer,
            plan.Tag, ComponentCount, [.. plan.Components.Select(component => component.Type)]));
        ComponentCount += plan.Components.Count;
        foreach (var component in plan.Components)
            CallbackTable.Of(component.Type);           // computed here, on the loading thread, not when the first object is created
        foreach (var component in plan.Components)
            foreach (var (setting, node, scope) in component.Settings.Values)
                if (new ValueReader(scope, index).Read(setting, node) is { } value)
                    assignments.Add(new Assignment(index.Components[component], setting, value, node, scope.File));
        foreach (var child in plan.Children)
            Add(child, ownIndex, index);
    }

    /// <summary>Builds the tree with an inactive root, so that no component wakes before all settings are assigned.</summary>
    public SceneObject Build(Transform? parent)
    {
        var tree = Interlocked.Exchange(ref spareTree, null) ?? new BuiltTree(objects.Count, ComponentCount);
        for (int i = 0; i < objects.Count; i++)
        {
            var plan = objects[i];
            bool isRoot = i == 0;
            var created = tree.Objects[i] =
                new SceneObject(plan.Name, isRoot ? parent : tree.Objects[plan.Parent]!.Transform, active: !isRoot && plan.IsActive);
            (created.Layer, created.Tag) = (plan.Layer, plan.Tag);
            created.Transform.SetLocal(plan.Position, plan.Rotation, plan.Scale);
            for (int component = 0; component < plan.Components.Length; component++)
                tree.Components[plan.FirstComponent + component] = created.Attach(plan.Components[component]);
        }
        foreach (var assignment in assignments)
            Assign(assignment, tree);
        if (!isChecked)
        {
            isChecked = true;
            new BlueprintCheck(this, tree).Run();
        }
        var root = tree.Objects[0]!;
        tree.Clear();
        spareTree = tree;
        return root;
    }

    public static void Assign(in Assignment assignment, BuiltTree tree)
    {
        var component = tree.Components[assignment.Component]!;
        try
        {
            assignment.Setting.Set(component, assignment.Value.Create(tree));
        }
        catch (Exception error)
        {
            using (assignment.File.WithLocation(assignment.Source))
                Log.Error(component, error.InnerException ?? error);
        }
    }
}
