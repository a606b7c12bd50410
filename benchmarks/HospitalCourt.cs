using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>The colliders of the hospital's court: 70 m square, with cars, tents and a hall.</summary>
static class HospitalCourt
{
    /// <summary>Builds the colliders and returns their navigation grid.</summary>
    public static NavigationGrid Build()
    {
        var ground = AddCollider("walk");
        AddCollider("wall");
        var grid = new SceneObject("Grid").AddComponent<NavigationGrid>();
        grid.Ground = [ground];
        return grid;
    }

    static MeshCollider AddCollider(string node)
    {
        var solid = new SceneObject(node).AddComponent<MeshCollider>();
        (solid.Model, solid.Node) = ("Places/hospital_solid", node);
        return solid;
    }
}
