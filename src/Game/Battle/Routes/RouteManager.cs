using Morvane.Engine;

namespace QProject;

/// <summary>The routes of a battle scene by their number. They are children of this object.</summary>
public abstract class RouteManager<T> : SingletonMono<T> where T : Component, new()
{
    [Runtime] public QRoute[] routes = [];

    /// <summary>Finds and samples all routes. Called by the scene's loader.</summary>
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

    /// <summary>
    /// Returns the route with this number, or the first one if there is no such number; null if the scene has no routes.
    /// </summary>
    public QRoute? GetRoute(int index) => routes.Length == 0 ? null : routes[index < routes.Length ? index : 0];
}
