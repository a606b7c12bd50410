using System.Numerics;

namespace Morvane.Engine;

/// <summary>One of a row of names; the chosen one is paper. It is chosen while its button is disabled.</summary>
public sealed class Tab : ButtonFace
{
    const float FontSize = 16;

    public string Text { get; set => Set(ref field, value); } = "";

    /// <summary>Shows the text of this id in the player's language; 0 for none.</summary>
    public int TextId { get; set => Set(ref field, value); }

    string Shown => Language.Find(TextId, Text);

    internal override string Sound => "Sound/UI/Toggle_0001";

    protected override Vector2 Fit(Vector2 asked) =>
        new(asked.X > 0 ? asked.X : MathF.Ceiling(Brush.Length(Shown, TextStyle.Button, FontSize)) + 44, asked.Y > 0 ? asked.Y : 34);

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        if (IsDisabled)
            brush.Tag(brush.Area, Ink.Bone, 8);
        brush.Text(Shown, brush.Area.Inset(12, 0), TextStyle.Button,
            IsDisabled ? Ink.Print : Color.Lerp(Ink.Fog, Ink.Bone, Hover), Align.Center, FontSize);
    }
}
