using System.Numerics;

namespace Morvane.Engine;

/// <summary>One of a row of tabs. The selected one looks like paper: it is the one whose button is disabled.</summary>
public sealed class Tab : LabelledButton
{
    const float FontSize = 16;

    internal override string Sound => "Sound/UI/Toggle_0001";

    protected override Vector2 Fit(Vector2 asked) =>
        new(asked.X > 0 ? asked.X : MathF.Ceiling(Brush.Length(Text, TextStyle.Button, FontSize)) + 44, asked.Y > 0 ? asked.Y : 34);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        if (IsDisabled)
            brush.Tag(brush.Area, Ink.Bone, 8);
        brush.Text(Text, brush.Area.Inset(12, 0), TextStyle.Button,
            IsDisabled ? Ink.Print : Color.Lerp(Ink.Fog, Ink.Bone, Hover), Align.Center, FontSize);
    }
}
