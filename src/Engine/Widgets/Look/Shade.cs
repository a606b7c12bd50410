namespace Morvane.Engine;

/// <summary>A gradient from its colour to another one, downwards or to the right, as a background for text on an image.</summary>
public sealed class Shade : Widget
{
    public Shade() => Color = Palette.Void.WithAlpha(0);

    public Color EndColor { get; set => Set(ref field, value); } = Palette.Void;

    /// <summary>Whether it runs to the right instead of downwards.</summary>
    public bool Sideways { get; set => Set(ref field, value); }

    protected internal override void Paint(Brush brush) => brush.Shade(brush.Area, Color, EndColor, Sideways);
}
