namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class FlyRouteManager
{
    public QRoute[] GetRoutes() => routes;
}
