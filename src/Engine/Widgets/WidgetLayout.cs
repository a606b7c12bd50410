using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Updates everything whose position or size depends on other widgets. It runs after late frames, before the frame is drawn.
/// </summary>
static class WidgetLayout
{
    /// <summary>Maximum number of passes, because these dependencies can form chains or cycles.</summary>
    const int MaxPasses = 6;

    static readonly PerRun<Vector2> screen = new(() => default);
    static readonly PerRun<bool> isStale = new(() => true);
    static readonly ActiveList<Stretch> stretches = new();
    static readonly ActiveList<Row> rows = new();
    static readonly ActiveList<Anchor> anchors = new();

    public static void Add(Stretch stretch) => stretches.Add(stretch);

    public static void Remove(Stretch stretch) => stretches.Remove(stretch);

    public static void Add(Row row) => rows.Add(row);

    public static void Remove(Row row) => rows.Remove(row);

    public static void Add(Anchor anchor) => anchors.Add(anchor);

    public static void Remove(Anchor anchor) => anchors.Remove(anchor);

    /// <summary>Requests an update, because a size or a parent has changed. In all other frames there is nothing to do.</summary>
    public static void Invalidate() => isStale.Value = true;

    public static void Run()
    {
        bool changed = isStale.Value || screen.Value != UiRoot.Size;
        (screen.Value, isStale.Value) = (UiRoot.Size, false);
        for (int pass = 0; changed && pass < MaxPasses; pass++)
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
    public static Extent GetParentArea(Transform transform, Widget? target)
    {
        // These convert from the parent's space to that of the current ancestor.
        var (offset, scale) = (Vector2.Zero, Vector2.One);
        for (var ancestor = transform.Parent; ancestor is not null; ancestor = ancestor.Parent)
        {
            if (ancestor.SceneObject.GetComponent<Widget>() is { } widget && widget.Size is { X: > 0, Y: > 0 } size
                && (target is null || widget == target))
            {
                var low = -widget.Pivot.ToFraction() * size;
                return new Extent((low - offset) / scale, (low + size - offset) / scale);
            }
            // Parents that are hidden by a scale near 0 count with a scale of 1, which they have while visible.
            var localScale = new Vector2(ancestor.LocalScale.X, ancestor.LocalScale.Y);
            localScale = new Vector2(MathF.Abs(localScale.X) < 0.01f ? 1 : localScale.X, MathF.Abs(localScale.Y) < 0.01f ? 1 : localScale.Y);
            offset = new Vector2(ancestor.LocalPosition.X, ancestor.LocalPosition.Y) + offset * localScale;
            scale *= localScale;
        }
        return target is not null && transform.Parent is { } parent ? GetAreaOf(target, parent) : new Extent(-UiRoot.Size / 2, UiRoot.Size / 2);
    }

    /// <summary>Returns the rectangle of a widget that is not a parent.</summary>
    static Extent GetAreaOf(Widget target, Transform parent)
    {
        var low = -target.Pivot.ToFraction() * target.Size;
        var a = parent.ToLocal(target.Transform.ToWorld(new Vector3(low, 0)));
        var b = parent.ToLocal(target.Transform.ToWorld(new Vector3(low + target.Size, 0)));
        return new Extent(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
    }
}
