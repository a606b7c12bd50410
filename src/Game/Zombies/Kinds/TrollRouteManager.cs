namespace QProject;

/// <summary>Ways of the troll.</summary>
public sealed partial class TrollRouteManager : RouteManager<TrollRouteManager>;
