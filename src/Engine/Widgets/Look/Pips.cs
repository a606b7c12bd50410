using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A row of icons, such as stars for a level or skulls for a difficulty. The reached ones are lit in the widget's colour.
/// </summary>
public sealed class Pips : Widget
{
    const float Step = 1.12f;

    public Pips() => Color = Palette.Gold;

    public string Icon { get; set => Set(ref field, value); } = "star";

    /// <summary>Number of lit icons, and number of all.</summary>
    public int Lit { get; set => Set(ref field, value); }

    public int Total { get; set => Set(ref field, value); } = 3;

    /// <summary>Whether the icons are on paper, where unlit ones are faint print instead of steel.</summary>
    public bool OnPaper { get; set => Set(ref field, value); }

    protected override Vector2 Measure(Vector2 requested)
    {
        float size = requested.Y > 0 ? requested.Y : 17;
        return new Vector2(requested.X > 0 ? requested.X : size * (Step * (Total - 1) + 1), size);
    }

    protected internal override void Paint(Brush brush)
    {
        var dim = OnPaper ? Palette.Print.WithAlpha(0.22f) : Palette.Steel;
        for (int i = 0; i < Total; i++)
            brush.Icon(Icon, new Box(i * Height * Step, 0, Height, Height), i < Lit ? Color : dim);
    }
}
