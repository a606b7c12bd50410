namespace QProject;

/// <summary>Ways through the air.</summary>
public sealed partial class FlyRouteManager : RouteManager<FlyRouteManager>;
