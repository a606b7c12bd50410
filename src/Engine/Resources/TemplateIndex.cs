namespace Morvane.Engine;

/// <summary>The index of each object and component of a plan in the trees that are built from it.</summary>
sealed class TemplateIndex
{
    public readonly Dictionary<ObjectPlan, int> Objects = [];
    public readonly Dictionary<ComponentPlan, int> Components = [];

    public TemplateIndex(ObjectPlan root) => Add(root);

    void Add(ObjectPlan plan)
    {
        Objects.Add(plan, Objects.Count);
        foreach (var component in plan.Components)
            Components.Add(component, Components.Count);
        foreach (var child in plan.Children)
            Add(child);
    }
}
