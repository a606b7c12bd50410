using Morvane.Engine;

namespace QProject;

/// <summary>One that crawls along ceilings and walls.</summary>
public partial class ZombieCrawlCeiling : ZombieWalk
{
    [Runtime] public QRoute? route;

    public void SetRoute(int index) => route = CrawlRouteManager.instance.GetRoute(index);
}
