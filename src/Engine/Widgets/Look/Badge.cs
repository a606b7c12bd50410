using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A notification badge at the top right corner of an object, with a count or a word. A word that is too wide becomes "!",
/// so that it does not cover other things. The badge pulses, and is hidden without text.
/// </summary>
public sealed class Badge : Widget
{
    const float FontSize = 13, PulseSeconds = 1.6f, PulseSize = 0.07f;

    /// <summary>Maximum width of a word, and the padding for both sides together, in units.</summary>
    const float Room = 52, Margin = 11;

    public Badge() => Pivot = Pivot.Left;

    public string Text { get; set => Set(ref field, value); } = "";

    string Shown => Length(Text) > Room ? "!" : Text;

    static float Length(string text) => Brush.Length(text, TextStyle.Caption, FontSize);

    protected override Vector2 Fit(Vector2 asked) =>
        new(asked.X > 0 ? asked.X : Math.Max(18, Length(Shown) + Margin), asked.Y > 0 ? asked.Y : 18);

    protected internal override void OnFrame()
    {
        float wave = MathF.Sin(Clock.RealTime % PulseSeconds / PulseSeconds * MathF.Tau);
        Transform.LocalScale = new Vector3(new Vector2(1 + PulseSize * Math.Max(0, wave)), 1);
    }

    protected internal override void Paint(Brush brush)
    {
        if (Text == "")
            return;
        brush.Rounded(brush.Area.Inset(-2, -2), Ink.Void, 11);
        brush.Rounded(brush.Area, Ink.Blood, 9);
        brush.Text(Shown, brush.Area, new Lettering(Face.Head, FontSize, 0, true), Ink.Print, Align.Center);
    }
}
