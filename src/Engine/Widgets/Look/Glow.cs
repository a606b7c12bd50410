namespace Morvane.Engine;

/// <summary>Soft light or shade in its colour, used behind a prize or under the corners of the battle screen.</summary>
public sealed class Glow : Widget
{
    public Glow() => Color = Palette.Fog.WithAlpha(0.25f);

    protected internal override void Paint(Brush brush) => brush.Light(brush.Area, Color);
}
