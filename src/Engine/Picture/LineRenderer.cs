using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>A line through points that are set by code: a bolt of lightning, a laser, the path of an arrow.</summary>
public sealed class LineRenderer : RibbonRenderer
{
    readonly List<Vector3> worldPoints = [];

    public List<Vector3> Points { get; set; } = [];

    /// <summary>Whether the points are in the object's local space and move with it.</summary>
    public bool IsLocal { get; set; } = true;

    public override ReadOnlySpan<Vector3> WorldPoints
    {
        get
        {
            if (!IsLocal)
                return CollectionsMarshal.AsSpan(Points);
            var world = Transform.World;
            worldPoints.Clear();
            foreach (var point in Points)
                worldPoints.Add(Vector3.Transform(point, world));
            return CollectionsMarshal.AsSpan(worldPoints);
        }
    }
}
