using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>One object of a template, with all that the files it is put together from say of it.</summary>
sealed class ObjectPlan
{
    public string Name = "";
    public bool IsActive = true;
    public Vector3 At, Turn, Scale = Vector3.One;
    public int Layer;
    public string Tag = "";
    public readonly List<ComponentPlan> Components = [];
    public readonly List<ObjectPlan> Children = [];

    /// <summary>The plan at a path such as "Tabs/Main" below this one; "." is this one itself.</summary>
    public ObjectPlan? Find(string path)
    {
        var found = this;
        foreach (string name in path.Split('/'))
            if (name != ".")
                found = found?.Children.Find(child => child.Name == name);
        return found;
    }
}

/// <summary>One component, with its settings as they stand in the files, the last word on each.</summary>
sealed class ComponentPlan(Type type)
{
    public Type Type { get; } = type;

    public readonly Dictionary<string, PlannedSetting> Settings = [];
}

readonly record struct PlannedSetting(Setting Setting, YamlNode Value, TemplateScope Scope);

/// <summary>Where a part of a template comes from, and from where its paths lead.</summary>
sealed record TemplateScope(TemplateFile File, ObjectPlan Root);
