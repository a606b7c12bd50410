using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>One object of a template, combined from all files that define it.</summary>
sealed class ObjectPlan
{
    public string Name = "";
    public bool IsActive = true;
    public Vector3 Position, EulerAngles, Scale = Vector3.One;
    public int Layer;
    public string Tag = "";
    public readonly List<ComponentPlan> Components = [];
    public readonly List<ObjectPlan> Children = [];

    /// <summary>Returns the plan at a path such as "Tabs/Main" below this one; "." is this one itself.</summary>
    public ObjectPlan? Find(string path)
    {
        var found = this;
        foreach (string name in path.Split('/'))
            if (name != ".")
                found = found?.Children.Find(child => child.Name == name);
        return found;
    }
}

/// <summary>One component with its settings from all files. The last value of each setting counts.</summary>
sealed class ComponentPlan(Type type)
{
    public Type Type { get; } = type;

    public readonly Dictionary<string, PlannedSetting> Settings = [];
}

readonly record struct PlannedSetting(Setting Setting, YamlNode Value, TemplateScope Scope);

/// <summary>The file that a part of a template comes from, and the object to which its paths are relative.</summary>
sealed record TemplateScope(TemplateFile File, ObjectPlan Root);
