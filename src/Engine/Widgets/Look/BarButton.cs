using System.Numerics;

namespace Morvane.Engine;

/// <summary>An icon with its name below, for the bar at the bottom of a screen.</summary>
public sealed class BarButton : LabelledButton
{
    public BarButton() => Color = Palette.Bone;

    public string Icon { get; set => Set(ref field, value); } = "";

    protected override Vector2 Measure(Vector2 requested) => new(
        requested.X > 0 ? requested.X : Math.Max(76, MathF.Ceiling(Brush.MeasureText(Text, TextStyle.Caption)) + 12), requested.Y > 0 ? requested.Y : 72);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        brush.Fill(brush.Area, Color.Lerp(Palette.Steel, Palette.Void, Press).WithAlpha(0.7f * Math.Max(Hover, Press)));
        brush.Icon(Icon, Box.Around(new Vector2(Width / 2, 24 + 2 * Press), 28, 28), Color);
        brush.Text(Text, new Box(0, 42, Width, 16), TextStyle.Caption, Color, Align.Center);
    }
}
