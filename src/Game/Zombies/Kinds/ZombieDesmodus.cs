using Morvane.Engine;

namespace QProject;

/// <summary>A bat.</summary>
public partial class ZombieDesmodus : ZombieWalk
{
    [Runtime] public QRoute? route;

    public void SetRoute(int index) => route = FlyRouteManager.instance.GetRoute(index);
}
