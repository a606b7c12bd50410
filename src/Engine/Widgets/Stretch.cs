using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Makes its widget, or what its panel clips to, as large as the nearest widget above that has a size, or else as the screen.
/// </summary>
public sealed class Stretch : Component
{
    public bool Width = true, Height = true;

    /// <summary>How much larger, in units, on both sides together.</summary>
    public float Extra;

    /// <summary>
    /// Units that a screen needs in its width. On a narrower one the object is scaled down until so many fit in, and is higher
    /// instead: what is anchored to its edges still lies on them.
    /// </summary>
    public float AtLeast;

    /// <summary>Applies it now. By itself that happens before each frame is drawn.</summary>
    public void Apply() => Refresh();

    internal bool Refresh()
    {
        var frame = WidgetLayout.FrameOf(Transform, null);
        var size = new Vector2(frame.Width, frame.Height);
        if (AtLeast > 0)
        {
            float scale = Math.Min(1, size.X / AtLeast);
            Transform.LocalScale = new Vector3(scale, scale, 1);
            size /= scale;
        }
        size += new Vector2(Extra);
        bool changed = false;
        if (GetComponent<Widget>() is { } widget)
        {
            var wanted = new Vector2(Width ? size.X : widget.Width, Height ? size.Y : widget.Height);
            changed = wanted != widget.Size;
            if (changed)
                widget.Size = wanted;
        }
        if (GetComponent<Panel>() is { Clips: true } panel)
            panel.Clip = panel.Clip with { Z = Width ? size.X : panel.Clip.Z, W = Height ? size.Y : panel.Clip.W };
        return changed;
    }

    protected internal override void OnEnabled()
    {
        WidgetLayout.Join(this);
        Apply();
    }

    protected internal override void OnDisabled() => WidgetLayout.Leave(this);
}
