using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Resizes its widget, and the clip rectangle of its panel, to the nearest parent
/// widget that has a size, or else to the screen.
/// </summary>
public sealed class Stretch : Component
{
    /// <summary>Whether to set the width, and whether to set the height.</summary>
    public bool Width = true, Height = true;

    /// <summary>Units added to the width and to the height.</summary>
    public float Extra;

    /// <summary>
    /// Minimum width in units that the content needs. On a narrower screen the object is scaled down until it fits, and gets
    /// higher in units, so that anchored objects stay at the edges.
    /// </summary>
    public float MinWidth;

    /// <summary>Applies the size now. This also happens automatically when it is enabled and when a size has changed.</summary>
    public void Apply() => Refresh();

    internal bool Refresh()
    {
        var parentArea = WidgetLayout.GetParentArea(Transform, null);
        var size = new Vector2(parentArea.Width, parentArea.Height);
        if (MinWidth > 0)
        {
            float scale = Math.Min(1, size.X / MinWidth);
            Transform.LocalScale = new Vector3(scale, scale, 1);
            size /= scale;
        }
        size += new Vector2(Extra);
        bool changed = false;
        if (GetComponent<Widget>() is { } widget)
        {
            var newSize = new Vector2(Width ? size.X : widget.Width, Height ? size.Y : widget.Height);
            changed = newSize != widget.Size;
            if (changed)
                widget.Size = newSize;
        }
        if (GetComponent<Panel>() is { Clips: true } panel)
            panel.Clip = panel.Clip with { Z = Width ? size.X : panel.Clip.Z, W = Height ? size.Y : panel.Clip.W };
        return changed;
    }

    protected internal override void OnEnabled()
    {
        WidgetLayout.Add(this);
        Apply();
    }

    protected internal override void OnDisabled() => WidgetLayout.Remove(this);
}
