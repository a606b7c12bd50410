using Morvane.Engine;

namespace QProject;

// Callers outside the game rely on these names.
public abstract partial class ZombieWalkingBase
{
    public Transform? GetCurWayPoint() => curWayPoint;
}
