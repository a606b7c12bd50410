namespace QProject;

public sealed partial class FlyRouteManager
{
    public QRoute[] GetRoutes() => routes;
}
