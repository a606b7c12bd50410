using System.Numerics;

namespace Morvane.Engine;

/// <summary>One of a row of tabs. The selected one looks like paper: it is the one whose button is disabled.</summary>
public sealed class Tab : LabelledButton
{
    const float FontSize = 16;

    internal override string Sound => "Sound/UI/Toggle_0001";

    protected override Vector2 Measure(Vector2 requested) =>
        new(requested.X > 0 ? requested.X : MathF.Ceiling(Brush.MeasureText(Text, TextStyle.Button, FontSize)) + 44, requested.Y > 0 ? requested.Y : 34);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        if (IsDisabled)
            brush.Tag(brush.Area, Palette.Bone, 8);
        brush.Text(Text, brush.Area.Inset(12, 0), TextStyle.Button,
            IsDisabled ? Palette.Print : Color.Lerp(Palette.Fog, Palette.Bone, Hover), Align.Center, FontSize);
    }
}
