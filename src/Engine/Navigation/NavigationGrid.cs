using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Where agents can walk: on the tops of its floors, wherever there is room for a walker between all solid colliders that
/// stand still. The scene is measured when that is first needed, or by <see cref="Measure"/>. The latest enabled grid counts.
/// </summary>
public sealed class NavigationGrid : Component
{
    /// <summary>Between two pieces of ground there is no gap, even where a number was rounded.</summary>
    const float Seam = 0.01f;

    static readonly PerRun<NavigationGrid?> current = new(() => null);

    Floors? floors;
    PathFinder? finder;

    public static NavigationGrid? Current => current.Value.OrNull();

    /// <summary>The colliders that carry walkers.</summary>
    public Collider[] Ground { get; set; } = [];

    /// <summary>Layers whose colliders are in the way.</summary>
    public int Mask { get; set; } = Layers.All;

    /// <summary>Metres; how finely the scene is measured.</summary>
    public float CellSize { get; set; } = 0.2f;

    /// <summary>How near the middle of a walker can come to a wall.</summary>
    public float Clearance { get; set; } = 0.32f;

    public float HeadRoom { get; set; } = 1.5f;

    /// <summary>The highest step that a walker takes.</summary>
    public float StepHeight { get; set; } = 0.35f;

    internal Floors Floors => floors ?? Build();

    internal PathFinder Finder => finder ??= new PathFinder(Floors);

    internal bool IsBuilt => floors != null;

    /// <summary>Measures the scene anew.</summary>
    public void Measure() => Build();

    /// <summary>The point nearest to this one where an agent can stand, if there is any so near.</summary>
    public static bool Nearest(Vector3 point, float within, out Vector3 found)
    {
        found = point;
        if (Current?.Floors is not { } floors || floors.Nearest(point, within) is not (>= 0 and var cell))
            return false;
        found = floors.Ground(cell, floors.Clamp(cell, point));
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
            foreach (ref readonly var piece in collider.Pieces.AsSpan())
                (low, high) = (Vector3.Min(low, piece.Low), Vector3.Max(high, piece.High));
        }
        if (Ground.Length == 0)
            (low, high) = (default, default);
        var plan = new FloorPlan(low, high, CellSize) { HeadRoom = HeadRoom, StepHeight = StepHeight };
        var colliders = Physics.Colliders;
        colliders.Refresh();
        foreach (ref readonly var bounds in colliders.All)
        {
            bool isGround = Array.IndexOf(Ground, bounds.Collider) >= 0;
            if (isGround || (bounds.IsIn(Mask) && bounds.Collider is { IsTrigger: false, Body: null }))
                foreach (ref readonly var piece in bounds.Collider.Pieces.AsSpan())
                    plan.Add(piece, isGround, isGround ? Seam : Clearance);
        }
        (floors, finder) = (new Floors(plan), null);
        foreach (var obstacle in NavigationObstacle.Active)
            obstacle.Stand(floors);
        return floors;
    }
}
