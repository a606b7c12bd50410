namespace QProject;

/// <summary>Routes through the air.</summary>
public sealed partial class FlyRouteManager : RouteManager<FlyRouteManager>;
