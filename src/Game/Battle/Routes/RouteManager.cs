using Morvane.Engine;

namespace QProject;

/// <summary>The routes below one object of a battle scene, by their number.</summary>
public abstract class RouteManager<T> : SingletonMono<T> where T : Component, new()
{
    [Runtime] public QRoute[] routes = [];

    /// <summary>Finds and samples all routes; the scene's loader calls it.</summary>
    public virtual void Init()
    {
        routes = [.. GetComponentsInChildren<QRoute>()];
        CalculateSegments();
    }

    public void CalculateSegments()
    {
        foreach (var route in routes)
            route.CalculateSegments();
    }

    /// <summary>The first one for a number that the scene does not have; null in a scene without routes.</summary>
    public QRoute? GetRoute(int index) => routes.Length == 0 ? null : routes[index < routes.Length ? index : 0];
}
