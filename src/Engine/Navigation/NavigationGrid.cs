using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The area in which agents can walk: on top of its floors, wherever there is enough space between all
/// solid colliders that do not move. The scene is measured when the grid is first needed, and again by
/// <see cref="Measure"/>. If there are several grids, the one that was enabled last is used.
/// </summary>
public sealed class NavigationGrid : Component
{
    /// <summary>Metres by which ground is extended, so that rounding leaves no gap between two adjacent pieces.</summary>
    const float Seam = 0.01f;

    static readonly PerRun<NavigationGrid?> current = new(() => null);

    Floors? floors;
    PathFinder? finder;

    public static NavigationGrid? Current => current.Value.OrNull();

    /// <summary>The colliders on which agents walk.</summary>
    public Collider[] Ground { get; set; } = [];

    /// <summary>Layers whose colliders block agents.</summary>
    public int Mask { get; set; } = Layers.All;

    /// <summary>Width of a cell in metres.</summary>
    public float CellSize { get; set; } = 0.2f;

    /// <summary>Minimum distance in metres between the centre of an agent and a wall.</summary>
    public float Clearance { get; set; } = 0.32f;

    /// <summary>Minimum free height in metres above the floor.</summary>
    public float HeadRoom { get; set; } = 1.5f;

    /// <summary>Maximum height of a step in metres.</summary>
    public float StepHeight { get; set; } = 0.35f;

    internal Floors Floors => floors ?? Build();

    internal PathFinder Finder => finder ??= new PathFinder(Floors);

    internal bool IsBuilt => floors != null;

    /// <summary>Measures the scene again.</summary>
    public void Measure() => Build();

    /// <summary>Finds the nearest point at which an agent can stand, within this distance.</summary>
    public static bool FindNearest(Vector3 point, float maxDistance, out Vector3 position)
    {
        position = point;
        if (Current?.Floors is not { } floors || floors.FindNearest(point, maxDistance) is not (>= 0 and var cell))
            return false;
        position = floors.GetGroundPoint(cell, floors.Clamp(cell, point));
        return true;
    }

    protected internal override void OnEnabled() => current.Value = this;

    protected internal override void OnDisabled()
    {
        if (Current == this)
            current.Value = null;
    }

    protected internal override void OnFirstFrame() => _ = Floors;

    Floors Build()
    {
        var (low, high) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        foreach (var collider in Ground)
        {
            collider.Refresh();
            foreach (ref readonly var solid in collider.Solids.AsSpan())
                (low, high) = (Vector3.Min(low, solid.Low), Vector3.Max(high, solid.High));
        }
        if (Ground.Length == 0)
            (low, high) = (default, default);
        var plan = new FloorPlan(low, high, CellSize) { HeadRoom = HeadRoom, StepHeight = StepHeight };
        var colliders = Physics.Colliders;
        colliders.Refresh();
        foreach (ref readonly var bounds in colliders.All)
        {
            bool isGround = Array.IndexOf(Ground, bounds.Collider) >= 0;
            if (isGround || (bounds.IsInMask(Mask) && bounds.Collider is { IsTrigger: false, Body: null }))
                foreach (ref readonly var solid in bounds.Collider.Solids.AsSpan())
                    plan.Add(solid, isGround, isGround ? Seam : Clearance);
        }
        (floors, finder) = (new Floors(plan), null);
        foreach (var obstacle in NavigationObstacle.Active)
            obstacle.MarkFloor(floors);
        return floors;
    }
}
