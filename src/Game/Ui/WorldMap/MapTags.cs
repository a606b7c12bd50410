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
    const float CheckSeconds = 0.5f;

    /// <summary>Minimum total improvement, in square units, for moving tags while the map moves.</summary>
    const float MinImprovement = 1000;

    /// <summary>Cost factors of a tag for being covered, and for covering another one.</summary>
    const float CoveredFactor = 8, CoveringFactor = 4;

    /// <summary>Cost in square units for each step down the list of sides, which starts with the usual one.</summary>
    const float SideStepCost = 60;

    /// <summary>Cost in square units for moving a tag to another side.</summary>
    const float MoveCost = 240;

    /// <summary>Units on each side of a thread in which the text of a tag below it is hard to read.</summary>
    const float ThreadMargin = 10;

    /// <summary>Horizontal distance from the dot to a tag on a long thread, in units of the marker.</summary>
    const float Far = 64;

    /// <summary>Two vertical distances from the dot to a tag far below it, in units of the marker.</summary>
    const float Low = 92, Lowest = 150;

    /// <summary>Marks a tag that has no side yet. It does not count in the cost of the others.</summary>
    const int NoSide = -1;

    /// <summary>
    /// Possible sides of a tag, the usual one first: the corner of the tag that points to the dot, and its distance. The
    /// last ones are for dots under an offer, below which their tags are visible.
    /// </summary>
    static readonly (Pivot DotCorner, float HorizontalGap, float VerticalGap)[] sides =
    [
        (Pivot.BottomLeft, MapMarker.DefaultHorizontalGap, MapMarker.DefaultVerticalGap),
        (Pivot.BottomRight, MapMarker.DefaultHorizontalGap, MapMarker.DefaultVerticalGap),
        (Pivot.TopLeft, MapMarker.DefaultHorizontalGap, MapMarker.DefaultVerticalGap),
        (Pivot.TopRight, MapMarker.DefaultHorizontalGap, MapMarker.DefaultVerticalGap),
        (Pivot.BottomLeft, Far, MapMarker.DefaultVerticalGap), (Pivot.BottomRight, Far, MapMarker.DefaultVerticalGap),
        (Pivot.TopLeft, Far, MapMarker.DefaultVerticalGap), (Pivot.TopRight, Far, MapMarker.DefaultVerticalGap),
        (Pivot.TopLeft, MapMarker.DefaultHorizontalGap, Low), (Pivot.TopRight, MapMarker.DefaultHorizontalGap, Low),
        (Pivot.TopLeft, Far, Low), (Pivot.TopRight, Far, Low),
        (Pivot.TopLeft, MapMarker.DefaultHorizontalGap, Lowest), (Pivot.TopRight, MapMarker.DefaultHorizontalGap, Lowest),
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
    readonly List<Extent> menuAreas = [];
    Extent screen;

    /// <summary>
    /// For each marker and each side: the area of the tag, the end of its thread, and the cost without other tags.
    /// </summary>
    readonly List<(Extent Box, Vector2 Eyelet, float Cost)> options = [];

    /// <summary>The options for which the best sides were last calculated.</summary>
    readonly List<(Extent Box, Vector2 Eyelet, float Cost)> arrangedOptions = [];

    /// <summary>
    /// The side of each marker, as an index of <see cref="sides"/>: now, in the arrangement being tried, and in the
    /// best one so far.
    /// </summary>
    readonly List<int> current = [], candidate = [], best = [];

    (Vector3, float, Vector2) lastView;
    float lastArrangedTime;

    protected override void OnLateFrame()
    {
        var currentView = (view.Transform.Position, view.fullSize, UiRoot.Size);
        bool isMoving = currentView != lastView;
        if (isMoving)
            AvoidOverlaps();
        if (Clock.RealTime - lastArrangedTime > CheckSeconds)
            Arrange(immediately: false, isMoving ? MinImprovement : MoveCost);
        if (isMoving)
            arrangedOptions.Clear();                                    // once it has stopped, smaller improvements count, too
        lastView = currentView;
    }

    /// <summary>Only moves the tags that have to move, while the map moves.</summary>
    void AvoidOverlaps()
    {
        UpdateOptions();
        for (int i = 0; i < markers.Count; i++)
            FindSide(i, MoveCost);
        MoveTags(candidate, immediately: false);
    }

    /// <summary>Finds the best sides for all tags together.</summary>
    /// <param name="immediately">Whether the tags move there without an animation.</param>
    /// <param name="minImprovement">Minimum improvement in square units, unless they move at once.</param>
    public void Arrange(bool immediately, float minImprovement = MoveCost)
    {
        lastArrangedTime = Clock.RealTime;
        UpdateOptions();
        // A recreated marker is on its first side again.
        if (!immediately && options.SequenceEqual(arrangedOptions) && current.SequenceEqual(best))
            return;
        arrangedOptions.Clear();
        arrangedOptions.AddRange(options);
        float lowestCost = immediately ? float.MaxValue : GetTotalCost() - minImprovement;
        SaveBest();
        // The first tag gets the best side, so each is tried as the first. The next mission comes before the others.
        for (int first = 0; first < markers.Count; first++)
        {
            for (int i = 0; i < markers.Count; i++)
                candidate[i] = NoSide;
            // In the second round, the first tags can avoid those that got their side later.
            for (int i = 0; i < markers.Count * 2; i++)
                FindSide((first + i) % markers.Count, moveCost: 0);
            float cost = GetTotalCost();
            if (cost >= lowestCost)
                continue;
            lowestCost = cost;
            SaveBest();
        }
        MoveTags(best, immediately);
    }

    void SaveBest()
    {
        best.Clear();
        best.AddRange(candidate);
    }

    void MoveTags(List<int> newSides, bool immediately)
    {
        for (int i = 0; i < markers.Count; i++)
            if (newSides[i] != current[i])
            {
                var (dotCorner, horizontalGap, verticalGap) = sides[newSides[i]];
                markers[i].MoveTag(dotCorner, horizontalGap, verticalGap, immediately);
                markers[i].GetComponent<ControlPointMap2D>()?.PositionBadge();
            }
    }

    /// <summary>Collects what is on the screen now.</summary>
    void UpdateOptions()
    {
        screen = new Extent(new Vector2(view.Menu.X, view.Menu.Y) - UiRoot.Size / 2, UiRoot.Size / 2 - new Vector2(view.Menu.Z, view.Menu.W));
        menuAreas.Clear();
        foreach (var part in menu)
            if (Extent.InWorld(part) is { IsEmpty: false } extent)
                menuAreas.Add(new Extent(extent.Low / UiRoot.MetresPerUnit, extent.High / UiRoot.MetresPerUnit));
        markers.Clear();
        SceneObject.GetComponentsInChildren(markers);
        markers.RemoveAll(static marker => marker.Transform.LossyScale.X == 0);
        markers.Sort(static (first, second) => second.Depth.CompareTo(first.Depth));
        (float unit, var center) = (UiRoot.MetresPerUnit * view.fullSize, view.Transform.Position);
        dots.Clear();
        foreach (var marker in markers)
            dots.Add(new Vector2(marker.Transform.Position.X - center.X, marker.Transform.Position.Y - center.Y) / unit);
        current.Clear();
        options.Clear();
        for (int i = 0; i < markers.Count; i++)
            AddOptions(i, markers[i].Transform.LossyScale.X / unit);
        candidate.Clear();
        candidate.AddRange(current);
    }

    /// <param name="scale">Units of the screen per unit of the marker.</param>
    void AddOptions(int index, float scale)
    {
        const float Margin = 6;
        var marker = markers[index];
        float drop = IsHanging(marker) ? Math.Max(0, dots[index].Y - screen.High.Y) / scale : 0;
        if (marker.Drop != drop)
        {
            marker.Drop = drop;
            marker.GetComponent<ControlPointMap2D>()?.PositionBadge();
        }
        current.Add(Array.IndexOf(sides, (marker.Pivot, marker.HorizontalGap, marker.VerticalGap)));
        var size = marker.TagSize * scale;
        // The badge with a number sticks out at the upper right corner of the tag.
        var badgeSize = marker.GetComponent<ControlPointMap2D>() is { numR.Text: not "" } ? new Vector2(26, 9) * scale : Vector2.Zero;
        for (int side = 0; side < sides.Length; side++)
        {
            var fraction = sides[side].DotCorner.ToFraction();
            float verticalGap = sides[side].VerticalGap + (fraction.Y > 0 ? drop : 0);
            var low = dots[index] + new Vector2(sides[side].HorizontalGap, verticalGap) * scale * (Vector2.One - 2 * fraction) - fraction * size;
            var box = new Extent(low - new Vector2(Margin), low + size + badgeSize + new Vector2(Margin));
            var eyelet = new Vector2(dots[index].X + (sides[side].HorizontalGap + MapMarker.EyeletInset) * scale * (1 - 2 * fraction.X), low.Y + size.Y / 2);
            bool isOffScreen = IsOffScreen(dots[index] - new Vector2(0, drop * scale));
            options.Add((box, eyelet, isOffScreen ? GetOverlap(screen, box) : side * SideStepCost + GetAreaCost(index, box)));
        }
    }

    bool IsHanging(MapMarker marker) => !marker.Locked && marker.Transform.Parent is { } parent && Array.IndexOf(hanging, parent.SceneObject) >= 0;

    /// <summary>Whether a dot has left the screen. Its tag then leaves, too.</summary>
    bool IsOffScreen(Vector2 dot)
    {
        var edge = UiRoot.Size / 2;
        return Math.Abs(dot.X) > edge.X || dot.Y > edge.Y || dot.Y < view.Menu.Y - edge.Y;
    }

    /// <summary>Returns the cost of the area that cannot be seen, or that covers other dots.</summary>
    float GetAreaCost(int index, Extent box)
    {
        const float DotSize = 20;
        float cost = CoveredFactor * (box.Width * box.Height - GetOverlap(screen, box));
        foreach (var part in menuAreas)
            cost += CoveredFactor * GetOverlap(part, box);
        for (int i = 0; i < dots.Count; i++)
            if (i != index)
                cost += CoveredFactor * GetOverlap(new Extent(dots[i] - new Vector2(DotSize / 2), dots[i] + new Vector2(DotSize / 2)), box);
        return cost;
    }

    /// <param name="moveCost">Cost of leaving the current side.</param>
    void FindSide(int index, float moveCost)
    {
        float lowestCost = float.MaxValue;
        int found = NoSide;
        for (int side = 0; side < sides.Length; side++)
        {
            float cost = GetCost(index, side) + (side == current[index] ? 0 : moveCost);
            if (cost < lowestCost)
                (found, lowestCost) = (side, cost);
        }
        candidate[index] = found;
    }

    float GetTotalCost()
    {
        float sum = 0;
        for (int i = 0; i < markers.Count; i++)
            sum += GetCost(i, candidate[i]);
        return sum;
    }

    /// <summary>
    /// Returns the cost of a side for a tag: overlaps with the menu and with tags that
    /// already have a side, including all threads.
    /// </summary>
    float GetCost(int index, int side)
    {
        var (box, eyelet, cost) = options[index * sides.Length + side];
        for (int i = 0; i < markers.Count; i++)
            if (i != index && candidate[i] != NoSide)
            {
                var other = options[i * sides.Length + candidate[i]];
                float coveredThread = GetLengthInside(dots[index], eyelet, other.Box) + GetLengthInside(dots[i], other.Eyelet, box);
                float overlap = GetOverlap(other.Box, box) + ThreadMargin * 2 * coveredThread;
                cost += overlap * (markers[i].Depth > markers[index].Depth ? CoveredFactor : CoveringFactor);
            }
        return cost;
    }

    /// <summary>Returns the length of the thread within a box.</summary>
    static float GetLengthInside(Vector2 from, Vector2 to, Extent box)
    {
        var line = to - from;
        var (toLow, toHigh) = ((box.Low - from) / line, (box.High - from) / line);       // where it crosses the lines of the box's edges
        var (entry, exit) = (Vector2.Min(toLow, toHigh), Vector2.Max(toLow, toHigh));
        return line.Length() * Math.Max(0, Math.Min(1, Math.Min(exit.X, exit.Y)) - Math.Max(0, Math.Max(entry.X, entry.Y)));
    }

    /// <summary>Returns the area that two boxes share.</summary>
    static float GetOverlap(Extent first, Extent second)
    {
        var size = Vector2.Max(Vector2.Zero, Vector2.Min(first.High, second.High) - Vector2.Max(first.Low, second.Low));
        return size.X * size.Y;
    }
}
