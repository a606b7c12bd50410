using System.Numerics;

namespace Morvane.Engine;

/// <summary>A square dark button with an icon in its colour, for the edges of a screen.</summary>
public sealed class IconButton : ButtonFace
{
    public IconButton() => Color = Palette.Bone;

    public string Icon { get; set => Set(ref field, value); } = "";

    internal override string Sound => Icon is "close" or "left" ? "Sound/UI/Click_Back_0001" : base.Sound;

    protected override Vector2 Measure(Vector2 requested) => new(requested.X > 0 ? requested.X : 42, requested.Y > 0 ? requested.Y : 42);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        var fill = Color.Lerp(Color.Lerp(Palette.Slate, Palette.Steel, Hover), Palette.Void, Press);
        brush.Tag(brush.Area, fill.WithAlpha(0.94f), 9);
        brush.Icon(Icon, brush.Area.Inset(Width / 4, Height / 4), IsDisabled ? Palette.Fog.WithAlpha(0.4f) : Color);
    }
}
