namespace QProject;

/// <summary>Routes of the troll. They end in front of the player.</summary>
public sealed partial class TrollRouteManager : RouteManager<TrollRouteManager>;
