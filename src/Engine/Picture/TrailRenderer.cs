using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>The ribbon that a moving object leaves behind, starting at the object.</summary>
public sealed class TrailRenderer : RibbonRenderer
{
    readonly List<Vector3> places = [];
    readonly List<float> times = [];

    /// <summary>Seconds of game time until a point is removed.</summary>
    public float Time { get; set; } = 0.5f;

    /// <summary>Multiplies both widths.</summary>
    public float WidthFactor { get; set; } = 1;

    /// <summary>Distance in metres that the object must move for a new point.</summary>
    public float Step { get; set; } = 0.05f;

    /// <summary>While false, the ribbon gets no new points, and the existing ones expire.</summary>
    public bool Emitting { get; set; } = true;

    public override ReadOnlySpan<Vector3> Shown => CollectionsMarshal.AsSpan(places);

    public void Clear()
    {
        places.Clear();
        times.Clear();
    }

    protected internal override void OnEnabled()
    {
        Clear();
        base.OnEnabled();
    }

    protected internal override void OnLateFrame()
    {
        int kept = places.Count;
        while (kept > 0 && times[kept - 1] + Time <= Clock.Time)
            kept--;
        places.RemoveRange(kept, places.Count - kept);
        times.RemoveRange(kept, times.Count - kept);
        if (!Emitting)
            return;
        // The first point follows the object until it is far enough from the second; then a new first point is added.
        var place = Transform.Position;
        if (places.Count < 2 || Vector3.DistanceSquared(places[1], place) >= Step * Step)
        {
            places.Insert(0, place);
            times.Insert(0, Clock.Time);
        }
        else
        {
            (places[0], times[0]) = (place, Clock.Time);
        }
    }
}
