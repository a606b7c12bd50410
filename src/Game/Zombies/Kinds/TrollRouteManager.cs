namespace QProject;

public sealed partial class TrollRouteManager : RouteManager<TrollRouteManager>;
