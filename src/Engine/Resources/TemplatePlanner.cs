using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>Combines template files into one plan. Mistakes are reported and skipped; the rest is still used.</summary>
sealed class TemplatePlanner
{
    static readonly ResourceCache<TemplateFile> files = new((path, file) => new TemplateFile(path, file), ".yaml");

    readonly List<string> openFiles = [];

    /// <summary>All files that the plan was read from.</summary>
    public HashSet<string> Sources { get; } = [];

    public static void RemoveFromCache(string path) => files.Remove(path);

    /// <summary>Returns null if the file is missing or not valid YAML, which is logged.</summary>
    public ObjectPlan? Plan(string path)
    {
        var plan = new ObjectPlan();
        return Include(path, plan) ? plan : null;
    }

    bool Include(string path, ObjectPlan plan)
    {
        if (files.Get(path) is not { } file)
            return false;
        Sources.Add(path);
        openFiles.Add(path);
        plan.Name = path[(path.LastIndexOf('/') + 1)..];
        Apply(file.Root, plan, new TemplateScope(file, plan));
        openFiles.RemoveAt(openFiles.Count - 1);
        return true;
    }

    void Apply(YamlMappingNode node, ObjectPlan plan, TemplateScope scope)
    {
        // The included template is applied first, wherever its key is, because the keys beside it override it.
        if (node.Children.TryGetValue("template", out var template))
            IncludeAt(template, plan, scope);
        bool isEffect = scope.Root == plan && (node.Children.ContainsKey("emitters") || node.Children.ContainsKey("extends"));
        if (isEffect)
            ApplyComponents(CreateEffectNode(scope.File), plan, scope);
        var reader = new ValueReader(scope);
        foreach (var (key, value) in node.Children)
        {
            switch (((YamlScalarNode)key).Value)
            {
                case "template": break;
                case "name": plan.Name = reader.Read(value, plan.Name); break;
                case "active": plan.IsActive = reader.Read(value, plan.IsActive); break;
                case "position": plan.Position = reader.Read(value, plan.Position); break;
                case "rotation": plan.EulerAngles = reader.Read(value, plan.EulerAngles); break;
                case "scale": plan.Scale = value is YamlScalarNode ? new(reader.Read(value, 1f)) : reader.Read(value, plan.Scale); break;
                case "layer": plan.Layer = reader.Read(value, plan.Layer); break;
                case "tag": plan.Tag = reader.Read(value, plan.Tag); break;
                case "components": ApplyComponents(value, plan, scope); break;
                case "children": ApplyChildren(value, plan, scope); break;
                case var other when !isEffect: scope.File.Report(key, $"objects have no key \"{other}\""); break;
            }
        }
    }

    void IncludeAt(YamlNode template, ObjectPlan plan, TemplateScope scope)
    {
        string path = Resources.NormalizeSlashes((template as YamlScalarNode)?.Value ?? "");
        if (openFiles.Contains(path))
        {
            scope.File.Report(template, $"the template {path} cannot contain itself");
            return;
        }
        using (scope.File.WithLocation(template))
            Include(path, plan);
    }

    static void ApplyComponents(YamlNode node, ObjectPlan plan, TemplateScope scope)
    {
        var included = plan.Components.ToList();
        foreach (var item in GetItems(node, scope))
            if (item is YamlScalarNode name)
                ApplyComponent(name, null, plan, included, scope);
            else if (item is YamlMappingNode named)
                foreach (var (key, settings) in named.Children)
                    ApplyComponent((YamlScalarNode)key, settings, plan, included, scope);
            else
                scope.File.Report(item, "a component is written as its name, or as {Name: {setting: value}}");
    }

    /// <summary>Changes the component of this type from the included template, each only once, or adds a new one.</summary>
    static void ApplyComponent(
        YamlScalarNode key, YamlNode? settings, ObjectPlan plan, List<ComponentPlan> included, TemplateScope scope)
    {
        var (name, number) = ValueReader.SplitNumber(key.Value!);
        if (ComponentTypes.Find(name) is not { } type)
        {
            scope.File.Report(key, $"there is no component {name}");
            return;
        }
        var component = included.Where(existing => existing.Type == type).ElementAtOrDefault(number - 1);
        if (component == null)
            plan.Components.Add(component = new ComponentPlan(type));
        else
            included.Remove(component);
        if (settings is null or YamlScalarNode { Value: null or "" })
            return;
        if (settings is not YamlMappingNode mapping)
        {
            scope.File.Report(settings, $"the settings of {name} are written as {{setting: value}}");
            return;
        }
        foreach (var (setting, value) in mapping.Children)
            if (Settings.FindByTemplateName(type, ((YamlScalarNode)setting).Value!) is { } existing)
                component.Settings[existing.Name] = new PlannedSetting(existing, value, scope);
            else
                scope.File.Report(setting, $"{name} has no setting {setting}");
    }

    /// <summary>Changes the child of this name from the included template, each only once, or adds a new one.</summary>
    void ApplyChildren(YamlNode node, ObjectPlan plan, TemplateScope scope)
    {
        var included = plan.Children.ToList();
        foreach (var item in GetItems(node, scope))
        {
            if (item is not YamlMappingNode mapping)
            {
                scope.File.Report(item, "a child is written as {name: Name}");
                continue;
            }
            string? name = mapping.Children.TryGetValue("name", out var named) ? (named as YamlScalarNode)?.Value : null;
            var child = included.Find(existing => existing.Name == name);
            if (child == null)
                plan.Children.Add(child = new ObjectPlan());
            else
                included.Remove(child);
            Apply(mapping, child, scope);
        }
    }

    /// <summary>An effect file has its own keys for emitters and lights, which the Effect component reads itself.</summary>
    static YamlSequenceNode CreateEffectNode(TemplateFile file) =>
        new(new YamlMappingNode("Effect", new YamlMappingNode("path", file.Path)));

    static IEnumerable<YamlNode> GetItems(YamlNode node, TemplateScope scope)
    {
        if (node is YamlSequenceNode list)
            return list.Children;
        if (node is not YamlScalarNode { Value: null or "" })
            scope.File.Report(node, "this must be a list");
        return [];
    }
}
