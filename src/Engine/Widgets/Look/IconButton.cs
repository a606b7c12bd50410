using System.Numerics;

namespace Morvane.Engine;

/// <summary>A square dark button with an icon in its colour, for the edges of a screen.</summary>
public sealed class IconButton : ButtonFace
{
    public IconButton() => Color = Ink.Bone;

    public string Icon { get; set => Set(ref field, value); } = "";

    internal override string Sound => Icon is "close" or "left" ? "Sound/UI/Click_Back_0001" : base.Sound;

    protected override Vector2 Fit(Vector2 asked) => new(asked.X > 0 ? asked.X : 42, asked.Y > 0 ? asked.Y : 42);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        var fill = Color.Lerp(Color.Lerp(Ink.Slate, Ink.Steel, Hover), Ink.Void, Press);
        brush.Tag(brush.Area, fill.WithAlpha(0.94f), 9);
        brush.Icon(Icon, brush.Area.Inset(Width / 4, Height / 4), IsDisabled ? Ink.Fog.WithAlpha(0.4f) : Color);
    }
}
