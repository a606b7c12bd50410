namespace QProject;

/// <summary>Ways along ceilings and walls.</summary>
public sealed class CrawlRouteManager : RouteManager<CrawlRouteManager>;
