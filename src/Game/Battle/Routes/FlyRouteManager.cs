namespace QProject;

/// <summary>Ways through the air.</summary>
public sealed class FlyRouteManager : RouteManager<FlyRouteManager>
{
    public QRoute[] GetRoutes() => routes;
}
