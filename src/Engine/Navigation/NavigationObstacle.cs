using System.Numerics;

namespace Morvane.Engine;

/// <summary>A round obstacle. Agents walk around it unless the detour is too long.</summary>
public sealed class NavigationObstacle : Component
{
    /// <summary>Assumed radius of the agents that pass it.</summary>
    const float AgentRadius = 0.3f;

    Floors? floors;
    Vector3 position;
    float markedRadius;
    int markedVersion;

    public static ActiveList<NavigationObstacle> Active { get; } = new();

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>
    /// Whether agents cannot pass through it. Set it to false for obstacles that never move away, because
    /// agents would wait in front of them for ever.
    /// </summary>
    public bool BlocksAgents { get; set; } = true;

    protected internal override void OnEnabled()
    {
        Active.Add(this);
        if (NavigationGrid.Current is { IsBuilt: true } grid)
            MarkFloor(grid.Floors);
    }

    protected internal override void OnDisabled()
    {
        Active.Remove(this);
        UnmarkFloor();
    }

    protected internal override void OnPhysicsStep()
    {
        if (markedVersion != Transform.Version && NavigationGrid.Current is { IsBuilt: true } grid)
            MarkFloor(grid.Floors);
    }

    /// <summary>Marks the floor at its current position.</summary>
    internal void MarkFloor(Floors newFloors)
    {
        UnmarkFloor();
        (floors, position, markedRadius, markedVersion) = (newFloors, Transform.Position, Radius + AgentRadius, Transform.Version);
        floors.ChangeOccupancy(position, markedRadius, Height, 1);
    }

    void UnmarkFloor()
    {
        floors?.ChangeOccupancy(position, markedRadius, Height, -1);
        floors = null;
    }
}
