using Morvane.Engine;

namespace QProject;

/// <summary>A ledge from which zombies jump. They look where it looks before they do.</summary>
public sealed class ZombieWayPoint : Component
{
    /// <summary>0 jumps straight down, 1 climbs over a railing first.</summary>
    public int ActionType;
}
