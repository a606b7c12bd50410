using Morvane.Engine;

namespace QProject;

/// <summary>A ledge from which zombies jump. They turn to its direction before that.</summary>
public sealed class ZombieWayPoint : Component
{
    /// <summary>0 to jump straight down, 1 to climb over a railing first.</summary>
    public int ActionType;
}
