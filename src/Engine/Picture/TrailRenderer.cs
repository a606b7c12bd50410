using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>The ribbon that a moving object leaves behind, starting at the object.</summary>
public sealed class TrailRenderer : RibbonRenderer
{
    readonly List<Vector3> points = [];
    readonly List<float> times = [];

    /// <summary>Seconds of game time until a point is removed.</summary>
    public float Time { get; set; } = 0.5f;

    /// <summary>Multiplies both widths.</summary>
    public float WidthFactor { get; set; } = 1;

    /// <summary>Distance in metres that the object must move for a new point.</summary>
    public float Step { get; set; } = 0.05f;

    /// <summary>While false, the ribbon gets no new points, and the existing ones expire.</summary>
    public bool Emitting { get; set; } = true;

    public override ReadOnlySpan<Vector3> WorldPoints => CollectionsMarshal.AsSpan(points);

    public void Clear()
    {
        points.Clear();
        times.Clear();
    }

    protected internal override void OnEnabled()
    {
        Clear();
        base.OnEnabled();
    }

    protected internal override void OnLateFrame()
    {
        int kept = points.Count;
        while (kept > 0 && times[kept - 1] + Time <= Clock.Time)
            kept--;
        points.RemoveRange(kept, points.Count - kept);
        times.RemoveRange(kept, times.Count - kept);
        if (!Emitting)
            return;
        // The first point follows the object until it is far enough from the second; then a new first point is added.
        var position = Transform.Position;
        if (points.Count < 2 || Vector3.DistanceSquared(points[1], position) >= Step * Step)
        {
            points.Insert(0, position);
            times.Insert(0, Clock.Time);
        }
        else
        {
            (points[0], times[0]) = (position, Clock.Time);
        }
    }
}
