using System.Numerics;

namespace Morvane.Engine;

/// <summary>A round obstacle. Agents walk around it unless the detour is too long.</summary>
public sealed class NavigationObstacle : Component
{
    /// <summary>Assumed radius of the agents that pass it.</summary>
    const float Passers = 0.3f;

    Floors? floors;
    Vector3 place;
    float reach;
    int seenVersion;

    public static ActiveList<NavigationObstacle> Active { get; } = new();

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>
    /// Whether agents cannot pass through it. Set it to false for obstacles that never move away, because
    /// agents would wait in front of them for ever.
    /// </summary>
    public bool HoldsUp { get; set; } = true;

    protected internal override void OnEnabled()
    {
        Active.Join(this);
        if (NavigationGrid.Current is { IsBuilt: true } grid)
            Stand(grid.Floors);
    }

    protected internal override void OnDisabled()
    {
        Active.Leave(this);
        Leave();
    }

    protected internal override void OnPhysicsStep()
    {
        if (seenVersion != Transform.Version && NavigationGrid.Current is { IsBuilt: true } grid)
            Stand(grid.Floors);
    }

    /// <summary>Marks the floor at its current position.</summary>
    internal void Stand(Floors on)
    {
        Leave();
        (floors, place, reach, seenVersion) = (on, Transform.Position, Radius + Passers, Transform.Version);
        floors.ChangeOccupancy(place, reach, Height, 1);
    }

    void Leave()
    {
        floors?.ChangeOccupancy(place, reach, Height, -1);
        floors = null;
    }
}
