using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Turns the tags of the map's places so that they neither cover each other nor lie under the menu or beyond the screen. All
/// lengths are units of the screen, from its middle.
/// </summary>
public sealed class MapTags : Component
{
    /// <summary>A place on the map as it lies on the screen.</summary>
    /// <param name="News">By how much its news stand out from the tag.</param>
    readonly record struct Place(MapMarker Marker, Vector2 Dot, Vector2 Size, Vector2 News)
    {
        /// <summary>What its tag takes up when the dot lies at that corner of it.</summary>
        public Extent BoxAt(Pivot corner)
        {
            const float Margin = 6;
            var low = Dot - corner.Share() * Size;
            return new Extent(low - new Vector2(Margin), low + Size + News + new Vector2(Margin));
        }
    }

    /// <summary>Texts change, offers come and go: now and then it looks at a resting map, too.</summary>
    const float RestSeconds = 0.5f;

    /// <summary>A tag that gets hidden is worse than one that hides another.</summary>
    const float Hidden = 8, Hiding = 4;

    /// <summary>Square units that a tag may cover rather than lie on a less usual side, or turn.</summary>
    const float Unusual = 60, Turning = 240;

    /// <summary>Where the dot lies at a tag, the usual corner first.</summary>
    static readonly Pivot[] corners = [Pivot.BottomLeft, Pivot.BottomRight, Pivot.TopLeft, Pivot.TopRight];

    public MapViewport view;

    /// <summary>What lies over the map beside the menu at its edges.</summary>
    public SceneObject[] menu = [];

    readonly List<MapMarker> markers = [];
    readonly List<Place> places = [];
    readonly List<Extent> covered = [];
    Extent screen;

    /// <summary>For each place the corner that is tried, or none yet, and the best so far.</summary>
    readonly List<Pivot?> tried = [], best = [];

    (Vector3, float, Vector2) seen;
    float lastLook;

    protected override void OnLateFrame()
    {
        var now = (view.Transform.Position, view.fullSize, UiRoot.Size);
        if (now != seen)
            GiveWay();
        else if (Clock.RealTime - lastLook > RestSeconds)
            Arrange(atOnce: false);
        seen = now;
    }

    /// <summary>While the map moves, only those turn that must.</summary>
    void GiveWay()
    {
        Look();
        for (int i = 0; i < places.Count; i++)
            FindSide(i, Turning);
        Turn(tried, atOnce: false);
    }

    /// <summary>Finds the best sides for all tags together.</summary>
    /// <param name="atOnce">They do not glide there.</param>
    public void Arrange(bool atOnce)
    {
        Look();
        float least = atOnce ? float.MaxValue : CostOfAll() - Turning;
        best.Clear();
        best.AddRange(tried);
        // Who chooses first has the best of it: each gets the chance, the next mission before the others.
        for (int first = 0; first < places.Count; first++)
        {
            for (int i = 0; i < places.Count; i++)
                tried[i] = null;
            for (int i = 0; i < places.Count * 2; i++)
                FindSide((first + i) % places.Count, 0);
            if (CostOfAll() is var cost && cost >= least)
                continue;
            least = cost;
            best.Clear();
            best.AddRange(tried);
        }
        Turn(best, atOnce);
    }

    /// <summary>Takes in what is on the screen now.</summary>
    void Look()
    {
        lastLook = Clock.RealTime;
        screen = new Extent(new Vector2(view.Menu.X, view.Menu.Y) - UiRoot.Size / 2, UiRoot.Size / 2 - new Vector2(view.Menu.Z, view.Menu.W));
        covered.Clear();
        foreach (var part in menu)
            if (Extent.InWorld(part) is { IsEmpty: false } extent)
                covered.Add(new Extent(extent.Low / UiRoot.Scale, extent.High / UiRoot.Scale));
        markers.Clear();
        SceneObject.GetComponentsInChildren(markers);
        markers.Sort(static (one, other) => other.Depth.CompareTo(one.Depth));
        places.Clear();
        tried.Clear();
        foreach (var marker in markers)
        {
            float unit = UiRoot.Scale * view.fullSize, scale = marker.Transform.LossyScale.X / unit;
            if (scale == 0)
                continue;
            var dot = (marker.Transform.Position - view.Transform.Position) / unit;
            var news = marker.GetComponent<ControlPointMap2D>() is { numR.Text: not "" } ? new Vector2(26, 9) * scale : Vector2.Zero;
            places.Add(new Place(marker, new Vector2(dot.X, dot.Y), marker.Size * scale, news));
            tried.Add(marker.Pivot);
        }
    }

    void Turn(List<Pivot?> sides, bool atOnce)
    {
        for (int i = 0; i < places.Count; i++)
        {
            var marker = places[i].Marker;
            if (sides[i] is not { } corner || corner == marker.Pivot)
                continue;
            marker.Turn(corner, atOnce);
            marker.GetComponent<ControlPointMap2D>()?.PlaceNews();
        }
    }

    /// <param name="turning">What it costs to leave the side on which it lies.</param>
    void FindSide(int index, float turning)
    {
        float least = float.MaxValue;
        Pivot? side = null;
        foreach (var corner in corners)
        {
            float cost = CostOf(index, corner) + (corner == places[index].Marker.Pivot ? 0 : turning);
            if (cost < least)
                (side, least) = (corner, cost);
        }
        tried[index] = side;
    }

    float CostOfAll()
    {
        float sum = 0;
        for (int i = 0; i < places.Count; i++)
            sum += CostOf(i, tried[i]!.Value);
        return sum;
    }

    /// <summary>Square units that cannot be seen, or are taken from others.</summary>
    float CostOf(int index, Pivot corner)
    {
        const float DotSize = 20;
        var (place, box) = (places[index], places[index].BoxAt(corner));
        if (HasLeft(place.Dot))
            return Shared(screen, box);
        float cost = Unusual * Array.IndexOf(corners, corner) + Hidden * (box.Width * box.Height - Shared(screen, box));
        foreach (var part in covered)
            cost += Hidden * Shared(part, box);
        for (int i = 0; i < places.Count; i++)
        {
            if (i == index)
                continue;
            var other = places[i];
            cost += Shared(new Extent(other.Dot - new Vector2(DotSize / 2), other.Dot + new Vector2(DotSize / 2)), box);
            if (tried[i] is { } side)
                cost += Shared(other.BoxAt(side), box) * (other.Marker.Depth > place.Marker.Depth ? Hidden : Hiding);
        }
        return cost;
    }

    /// <summary>Whoever leaves the screen takes his tag along.</summary>
    bool HasLeft(Vector2 dot)
    {
        var edge = UiRoot.Size / 2;
        return Math.Abs(dot.X) > edge.X || dot.Y > edge.Y || dot.Y < view.Menu.Y - edge.Y;
    }

    /// <summary>Square units that both have.</summary>
    static float Shared(Extent one, Extent other)
    {
        var size = Vector2.Max(Vector2.Zero, Vector2.Min(one.High, other.High) - Vector2.Max(one.Low, other.Low));
        return size.X * size.Y;
    }
}
