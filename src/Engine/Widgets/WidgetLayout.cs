using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Updates everything whose position or size depends on other widgets. It runs after late frames, before the frame is drawn.
/// </summary>
static class WidgetLayout
{
    /// <summary>Maximum number of passes, because these dependencies can form chains or cycles.</summary>
    const int MaxRounds = 6;

    static readonly PerRun<Vector2> screen = new(() => default);
    static readonly PerRun<bool> isStale = new(() => true);
    static readonly ActiveList<Stretch> stretches = new();
    static readonly ActiveList<Row> rows = new();
    static readonly ActiveList<Anchor> anchors = new();

    public static void Join(Stretch stretch) => stretches.Join(stretch);

    public static void Leave(Stretch stretch) => stretches.Leave(stretch);

    public static void Join(Row row) => rows.Join(row);

    public static void Leave(Row row) => rows.Leave(row);

    public static void Join(Anchor anchor) => anchors.Join(anchor);

    public static void Leave(Anchor anchor) => anchors.Leave(anchor);

    /// <summary>Requests an update, because a size or a parent has changed. In all other frames there is nothing to do.</summary>
    public static void Invalidate() => isStale.Value = true;

    public static void Run()
    {
        bool changed = isStale.Value || screen.Value != UiRoot.Size;
        (screen.Value, isStale.Value) = (UiRoot.Size, false);
        for (int round = 0; changed && round < MaxRounds; round++)
        {
            changed = false;
            for (int i = 0; i < stretches.Count; i++)
                changed |= stretches[i].Refresh();
            for (int i = 0; i < rows.Count; i++)
                changed |= rows[i].Refresh();
            for (int i = 0; i < anchors.Count; i++)
                changed |= anchors[i].Refresh();
        }
    }

    /// <summary>
    /// Returns the rectangle in which an object is laid out, in its parent's space: that of the given widget, or of the
    /// nearest parent widget that has a size, or else of the screen, centred on the parent.
    /// </summary>
    public static Extent FrameOf(Transform place, Widget? other)
    {
        var (shift, scale) = (Vector2.Zero, Vector2.One);
        for (var above = place.Parent; above is not null; above = above.Parent)
        {
            if (above.SceneObject.GetComponent<Widget>() is { } widget && widget.Size is { X: > 0, Y: > 0 } size
                && (other is null || widget == other))
            {
                var low = -widget.Pivot.ToFraction() * size;
                return new Extent((low - shift) / scale, (low + size - shift) / scale);
            }
            // Parents that are hidden by a scale near 0 count with a scale of 1, which they have while visible.
            var own = new Vector2(above.LocalScale.X, above.LocalScale.Y);
            own = new Vector2(MathF.Abs(own.X) < 0.01f ? 1 : own.X, MathF.Abs(own.Y) < 0.01f ? 1 : own.Y);
            shift = new Vector2(above.LocalPosition.X, above.LocalPosition.Y) + shift * own;
            scale *= own;
        }
        return other is not null && place.Parent is { } parent ? Beside(other, parent) : new Extent(-UiRoot.Size / 2, UiRoot.Size / 2);
    }

    /// <summary>Returns the rectangle of a widget that is not a parent.</summary>
    static Extent Beside(Widget other, Transform parent)
    {
        var low = -other.Pivot.ToFraction() * other.Size;
        var a = parent.ToLocal(other.Transform.ToWorld(new Vector3(low, 0)));
        var b = parent.ToLocal(other.Transform.ToWorld(new Vector3(low + other.Size, 0)));
        return new Extent(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
    }
}
