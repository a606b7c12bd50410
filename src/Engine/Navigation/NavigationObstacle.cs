using System.Numerics;

namespace Morvane.Engine;

/// <summary>Something round that stands in the way of agents: they go round it if that is not too far.</summary>
public sealed class NavigationObstacle : Component
{
    /// <summary>Half the width of those who pass it.</summary>
    const float Passers = 0.3f;

    Floors? floors;
    Vector3 place;
    float reach;
    int seenVersion;

    public static ActiveList<NavigationObstacle> Active { get; } = new();

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>Nobody goes into it. What never gets out of the way only bends paths: agents would wait before it for ever.</summary>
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

    /// <summary>Marks the floor where it is now.</summary>
    internal void Stand(Floors on)
    {
        Leave();
        (floors, place, reach, seenVersion) = (on, Transform.Position, Radius + Passers, Transform.Version);
        floors.Occupy(place, reach, Height, 1);
    }

    void Leave()
    {
        floors?.Occupy(place, reach, Height, -1);
        floors = null;
    }
}
