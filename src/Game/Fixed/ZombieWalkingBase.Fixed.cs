using Morvane.Engine;

namespace QProject;

public abstract partial class ZombieWalkingBase
{
    public Transform? GetCurWayPoint() => curWayPoint;
}
