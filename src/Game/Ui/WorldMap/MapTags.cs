using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Moves the tags of the map's points to the side on which they do not cover each other, and are not covered by the menu or
/// cut off by the screen. All lengths are in units of the screen, from its centre.
/// </summary>
public sealed class MapTags : Component
{
    /// <summary>Seconds between two checks. Texts and offers also change while the map does not move.</summary>
    const float RestSeconds = 0.5f;

    /// <summary>Minimum total improvement, in square units, for moving tags while the map moves.</summary>
    const float WorthTurning = 1000;

    /// <summary>Cost factors of a tag for being covered, and for covering another one.</summary>
    const float Hidden = 8, Hiding = 4;

    /// <summary>Costs in square units: for each step to a less usual side, and for moving to another side.</summary>
    const float Unusual = 60, Turning = 240;

    /// <summary>Units on each side of a thread in which the text of a tag below it is hard to read.</summary>
    const float ThreadSpoils = 10;

    /// <summary>Distance from the dot to a tag on a long thread, in units of the marker: sideways, and two steps below.</summary>
    const float Far = 64, Low = 92, Lowest = 150;

    const int NoSide = -1;

    /// <summary>
    /// Possible sides of a tag, the usual one first: the corner of the tag that points to the dot, and its distance. The
    /// last ones are for dots under an offer, below which their tags are visible.
    /// </summary>
    static readonly (Pivot Dot, float Aside, float Away)[] sides =
    [
        (Pivot.BottomLeft, MapMarker.Near, MapMarker.Thread), (Pivot.BottomRight, MapMarker.Near, MapMarker.Thread),
        (Pivot.TopLeft, MapMarker.Near, MapMarker.Thread), (Pivot.TopRight, MapMarker.Near, MapMarker.Thread),
        (Pivot.BottomLeft, Far, MapMarker.Thread), (Pivot.BottomRight, Far, MapMarker.Thread),
        (Pivot.TopLeft, Far, MapMarker.Thread), (Pivot.TopRight, Far, MapMarker.Thread),
        (Pivot.TopLeft, MapMarker.Near, Low), (Pivot.TopRight, MapMarker.Near, Low), (Pivot.TopLeft, Far, Low), (Pivot.TopRight, Far, Low),
        (Pivot.TopLeft, MapMarker.Near, Lowest), (Pivot.TopRight, MapMarker.Near, Lowest),
    ];

    public MapViewport view;

    /// <summary>Everything that covers the map besides the menu at its edges.</summary>
    public SceneObject[] menu = [];

    /// <summary>
    /// Points that can only be opened from the map. If they are above the screen, their tags hang down into it.
    /// </summary>
    public SceneObject[] hanging = [];

    readonly List<MapMarker> markers = [];
    readonly List<Vector2> dots = [];
    readonly List<Extent> covered = [];
    Extent screen;

    /// <summary>
    /// For each marker and each side: the area of the tag, the end of its thread, and the cost without other tags.
    /// </summary>
    readonly List<(Extent Box, Vector2 Eyelet, float Cost)> options = [];

    /// <summary>The options for which the best sides were last calculated.</summary>
    readonly List<(Extent Box, Vector2 Eyelet, float Cost)> settled = [];

    /// <summary>The side of each marker: now, being tried, and the best so far.</summary>
    readonly List<int> now = [], tried = [], best = [];

    (Vector3, float, Vector2) seen;
    float lastArranged;

    protected override void OnLateFrame()
    {
        var sight = (view.Transform.Position, view.fullSize, UiRoot.Size);
        bool isMoving = sight != seen;
        if (isMoving)
            AvoidOverlaps();
        if (Clock.RealTime - lastArranged > RestSeconds)
            Arrange(atOnce: false, isMoving ? WorthTurning : Turning);
        if (isMoving)
            settled.Clear();                                    // it will stop at another position
        seen = sight;
    }

    /// <summary>Only moves the tags that have to move, while the map moves.</summary>
    void AvoidOverlaps()
    {
        Look();
        for (int i = 0; i < markers.Count; i++)
            FindSide(i, Turning);
        Turn(tried, atOnce: false);
    }

    /// <summary>Finds the best sides for all tags together.</summary>
    /// <param name="atOnce">Whether the tags move there without an animation.</param>
    /// <param name="worth">Minimum improvement in square units, unless they move at once.</param>
    public void Arrange(bool atOnce, float worth = Turning)
    {
        lastArranged = Clock.RealTime;
        Look();
        // A recreated marker is on its first side again.
        if (!atOnce && options.SequenceEqual(settled) && now.SequenceEqual(best))
            return;
        settled.Clear();
        settled.AddRange(options);
        float least = atOnce ? float.MaxValue : CostOfAll() - worth;
        Keep();
        // The first tag gets the best side, so each is tried as the first. The next mission comes before the others.
        for (int first = 0; first < markers.Count; first++)
        {
            for (int i = 0; i < markers.Count; i++)
                tried[i] = NoSide;
            for (int i = 0; i < markers.Count * 2; i++)
                FindSide((first + i) % markers.Count, 0);
            if (CostOfAll() is var cost && cost >= least)
                continue;
            least = cost;
            Keep();
        }
        Turn(best, atOnce);
    }

    void Keep()
    {
        best.Clear();
        best.AddRange(tried);
    }

    void Turn(List<int> chosen, bool atOnce)
    {
        for (int i = 0; i < markers.Count; i++)
            if (chosen[i] != now[i])
            {
                var (dot, aside, away) = sides[chosen[i]];
                markers[i].Turn(dot, aside, away, atOnce);
                markers[i].GetComponent<ControlPointMap2D>()?.PlaceNews();
            }
    }

    /// <summary>Collects what is on the screen now.</summary>
    void Look()
    {
        screen = new Extent(new Vector2(view.Menu.X, view.Menu.Y) - UiRoot.Size / 2, UiRoot.Size / 2 - new Vector2(view.Menu.Z, view.Menu.W));
        covered.Clear();
        foreach (var part in menu)
            if (Extent.InWorld(part) is { IsEmpty: false } extent)
                covered.Add(new Extent(extent.Low / UiRoot.Scale, extent.High / UiRoot.Scale));
        markers.Clear();
        SceneObject.GetComponentsInChildren(markers);
        markers.RemoveAll(static marker => marker.Transform.LossyScale.X == 0);
        markers.Sort(static (one, other) => other.Depth.CompareTo(one.Depth));
        (float unit, var middle) = (UiRoot.Scale * view.fullSize, view.Transform.Position);
        dots.Clear();
        foreach (var marker in markers)
            dots.Add(new Vector2(marker.Transform.Position.X - middle.X, marker.Transform.Position.Y - middle.Y) / unit);
        now.Clear();
        options.Clear();
        for (int i = 0; i < markers.Count; i++)
            LookAt(i, markers[i].Transform.LossyScale.X / unit);
        tried.Clear();
        tried.AddRange(now);
    }

    /// <param name="scale">Units of the screen per unit of the marker.</param>
    void LookAt(int index, float scale)
    {
        const float Margin = 6;
        var marker = markers[index];
        float drop = Hangs(marker) ? Math.Max(0, dots[index].Y - screen.High.Y) / scale : 0;
        if (marker.Drop != drop)
        {
            marker.Drop = drop;
            marker.GetComponent<ControlPointMap2D>()?.PlaceNews();
        }
        now.Add(Array.IndexOf(sides, (marker.Pivot, marker.Aside, marker.Away)));
        var size = marker.TagSize * scale;
        var news = marker.GetComponent<ControlPointMap2D>() is { numR.Text: not "" } ? new Vector2(26, 9) * scale : Vector2.Zero;
        for (int side = 0; side < sides.Length; side++)
        {
            var fraction = sides[side].Dot.ToFraction();
            float away = sides[side].Away + (fraction.Y > 0 ? drop : 0);
            var low = dots[index] + new Vector2(sides[side].Aside, away) * scale * (Vector2.One - 2 * fraction) - fraction * size;
            var box = new Extent(low - new Vector2(Margin), low + size + news + new Vector2(Margin));
            var eyelet = new Vector2(dots[index].X + (sides[side].Aside + MapMarker.Eyelet) * scale * (1 - 2 * fraction.X), low.Y + size.Y / 2);
            options.Add((box, eyelet, IsOffScreen(dots[index] - new Vector2(0, drop * scale)) ? Shared(screen, box) : side * Unusual + CostOfPlace(index, box)));
        }
    }

    bool Hangs(MapMarker marker) => !marker.Locked && marker.Transform.Parent is { } place && Array.IndexOf(hanging, place.SceneObject) >= 0;

    /// <summary>Whether a dot has left the screen. Its tag then leaves, too.</summary>
    bool IsOffScreen(Vector2 dot)
    {
        var edge = UiRoot.Size / 2;
        return Math.Abs(dot.X) > edge.X || dot.Y > edge.Y || dot.Y < view.Menu.Y - edge.Y;
    }

    /// <summary>Returns the cost of the area that cannot be seen, or that covers other dots.</summary>
    float CostOfPlace(int index, Extent box)
    {
        const float DotSize = 20;
        float cost = Hidden * (box.Width * box.Height - Shared(screen, box));
        foreach (var part in covered)
            cost += Hidden * Shared(part, box);
        for (int i = 0; i < dots.Count; i++)
            if (i != index)
                cost += Hidden * Shared(new Extent(dots[i] - new Vector2(DotSize / 2), dots[i] + new Vector2(DotSize / 2)), box);
        return cost;
    }

    /// <param name="turning">Cost of leaving the current side.</param>
    void FindSide(int index, float turning)
    {
        float least = float.MaxValue;
        int found = NoSide;
        for (int side = 0; side < sides.Length; side++)
            if (CostOf(index, side) + (side == now[index] ? 0 : turning) is var cost && cost < least)
                (found, least) = (side, cost);
        tried[index] = found;
    }

    float CostOfAll()
    {
        float sum = 0;
        for (int i = 0; i < markers.Count; i++)
            sum += CostOf(i, tried[i]);
        return sum;
    }

    /// <summary>
    /// Returns the cost of a side for a tag: overlaps with the menu and with tags that
    /// already have a side, including all threads.
    /// </summary>
    float CostOf(int index, int side)
    {
        var (box, eyelet, cost) = options[index * sides.Length + side];
        for (int i = 0; i < markers.Count; i++)
            if (i != index && tried[i] != NoSide)
            {
                var other = options[i * sides.Length + tried[i]];
                float shared = Shared(other.Box, box) + ThreadSpoils * 2 * (Across(dots[index], eyelet, other.Box) + Across(dots[i], other.Eyelet, box));
                cost += shared * (markers[i].Depth > markers[index].Depth ? Hidden : Hiding);
            }
        return cost;
    }

    /// <summary>Returns the length of the thread within a box.</summary>
    static float Across(Vector2 from, Vector2 to, Extent box)
    {
        var way = to - from;
        var (one, other) = ((box.Low - from) / way, (box.High - from) / way);       // where it crosses the lines of the box's edges
        var (enters, leaves) = (Vector2.Min(one, other), Vector2.Max(one, other));
        return way.Length() * Math.Max(0, Math.Min(1, Math.Min(leaves.X, leaves.Y)) - Math.Max(0, Math.Max(enters.X, enters.Y)));
    }

    /// <summary>Returns the area that two boxes share.</summary>
    static float Shared(Extent one, Extent other)
    {
        var size = Vector2.Max(Vector2.Zero, Vector2.Min(one.High, other.High) - Vector2.Max(one.Low, other.Low));
        return size.X * size.Y;
    }
}
