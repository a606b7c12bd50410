using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Anchors an object to the edges of the nearest parent widget that has a size, or else of the screen, which is then centred
/// on the parent. Anchors on opposite edges stretch the object's widget. Edges without a distance are ignored.
/// </summary>
public sealed class Anchor : Component
{
    Extent lastParentArea;
    Vector2 lastSize;

    /// <summary>Distance inwards from that edge in units; null for none.</summary>
    public float? Left, Right, Top, Bottom;

    /// <summary>Anchors to this widget instead.</summary>
    public Widget? RelativeTo;

    /// <summary>Applies the anchor now. This also happens automatically when it is enabled and when a size has changed.</summary>
    public void Apply()
    {
        lastParentArea = default;
        Refresh();
    }

    /// <summary>
    /// Applies the anchor only if a size has changed, so that other code can move the object
    /// in the meantime. Returns whether it did.
    /// </summary>
    internal bool Refresh()
    {
        var parentArea = WidgetLayout.GetParentArea(Transform, RelativeTo.OrNull());
        var widget = GetComponent<Widget>();
        var size = (widget?.Size ?? Vector2.Zero) * new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y);
        if (parentArea == lastParentArea && size == lastSize)
            return false;
        var fraction = widget?.Pivot.ToFraction() ?? new Vector2(0.5f);
        var position = Transform.LocalPosition;
        if (Left != null && Right != null && widget != null)
            widget.Width = size.X = Math.Max(0.001f, parentArea.Width - Left.Value - Right.Value);
        if (Top != null && Bottom != null && widget != null)
            widget.Height = size.Y = Math.Max(0.001f, parentArea.Height - Top.Value - Bottom.Value);
        if (Left != null)
            position.X = parentArea.Low.X + Left.Value + fraction.X * size.X;
        else if (Right != null)
            position.X = parentArea.High.X - Right.Value - (1 - fraction.X) * size.X;
        if (Top != null)
            position.Y = parentArea.High.Y - Top.Value - (1 - fraction.Y) * size.Y;
        else if (Bottom != null)
            position.Y = parentArea.Low.Y + Bottom.Value + fraction.Y * size.Y;
        Transform.LocalPosition = position;
        (lastParentArea, lastSize) = (parentArea, size);
        return true;
    }

    protected internal override void OnEnabled()
    {
        WidgetLayout.Add(this);
        Apply();
    }

    protected internal override void OnDisabled() => WidgetLayout.Remove(this);
}
