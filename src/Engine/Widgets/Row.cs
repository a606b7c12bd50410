namespace Morvane.Engine;

/// <summary>Sets the active widgets right below it side by side, each as wide as it is.</summary>
public sealed class Row : Component
{
    /// <summary>Units between two of them.</summary>
    public float Gap = 8;

    /// <summary>Units that they may take up together: a longer row closes its gaps. 0 for any length.</summary>
    public float Room;

    /// <summary>Which end of the whole, or its middle, lies on the row's place.</summary>
    public Pivot Pivot = Pivot.Left;

    internal bool Refresh()
    {
        float length = 0, gap = Gap;
        int count = 0;
        foreach (var child in Transform)
            if (Length(child) is > 0 and var width)
                length += count++ > 0 ? gap + width : width;
        if (Room > 0 && length > Room && count > 1)
        {
            gap -= (length - Room) / (count - 1);
            length = Room;
        }
        float x = -length * Pivot.Share().X;
        bool changed = false;
        foreach (var child in Transform)
        {
            if (Length(child) is not (> 0 and var width))
                continue;
            var place = child.LocalPosition with { X = x + child.SceneObject.GetComponent<Widget>()!.Pivot.Share().X * width };
            changed |= place != child.LocalPosition;
            child.LocalPosition = place;
            x += width + gap;
        }
        return changed;
    }

    static float Length(Transform child) =>
        child.SceneObject.ActiveSelf && child.SceneObject.GetComponent<Widget>() is { } widget ? widget.Width * child.LocalScale.X : 0;

    protected internal override void OnEnabled()
    {
        WidgetLayout.Join(this);
        Refresh();
    }

    protected internal override void OnDisabled() => WidgetLayout.Leave(this);
}
