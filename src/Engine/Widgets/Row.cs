namespace Morvane.Engine;

/// <summary>Arranges its active child widgets side by side, each with its own width.</summary>
public sealed class Row : Component
{
    /// <summary>Units between two widgets.</summary>
    public float Gap = 8;

    /// <summary>
    /// Maximum width of the whole row in units; 0 for no limit. If the row is wider, the gaps shrink, even below 0.
    /// </summary>
    public float MaxWidth;

    /// <summary>Which point of the row lies at the object's position: an end or the centre.</summary>
    public Pivot Pivot = Pivot.Left;

    internal bool Refresh()
    {
        float length = 0, gap = Gap;
        int count = 0;
        foreach (var child in Transform)
            if (GetWidth(child) is > 0 and var width)
                length += count++ > 0 ? gap + width : width;
        if (MaxWidth > 0 && length > MaxWidth && count > 1)
        {
            gap -= (length - MaxWidth) / (count - 1);
            length = MaxWidth;
        }
        float x = -length * Pivot.ToFraction().X;
        bool changed = false;
        foreach (var child in Transform)
        {
            if (GetWidth(child) is not (> 0 and var width))
                continue;
            var position = child.LocalPosition with { X = x + child.SceneObject.GetComponent<Widget>()!.Pivot.ToFraction().X * width };
            changed |= position != child.LocalPosition;
            child.LocalPosition = position;
            x += width + gap;
        }
        return changed;
    }

    static float GetWidth(Transform child) =>
        child.SceneObject.ActiveSelf && child.SceneObject.GetComponent<Widget>() is { } widget ? widget.Width * child.LocalScale.X : 0;

    protected internal override void OnEnabled()
    {
        WidgetLayout.Add(this);
        Refresh();
    }

    protected internal override void OnDisabled() => WidgetLayout.Remove(this);
}
