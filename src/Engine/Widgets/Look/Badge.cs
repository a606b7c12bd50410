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
    const float MaxTextWidth = 52, Padding = 11;

    public Badge() => Pivot = Pivot.Left;

    public string Text { get; set => Set(ref field, value); } = "";

    string ShownText => MeasureText(Text) > MaxTextWidth ? "!" : Text;

    static float MeasureText(string text) => Brush.MeasureText(text, TextStyle.Caption, FontSize);

    protected override Vector2 Measure(Vector2 requested) =>
        new(requested.X > 0 ? requested.X : Math.Max(18, MeasureText(ShownText) + Padding), requested.Y > 0 ? requested.Y : 18);

    protected internal override void OnFrame()
    {
        float wave = MathF.Sin(Clock.RealTime % PulseSeconds / PulseSeconds * MathF.Tau);
        Transform.LocalScale = new Vector3(new Vector2(1 + PulseSize * Math.Max(0, wave)), 1);
    }

    protected internal override void Paint(Brush brush)
    {
        if (Text == "")
            return;
        brush.Rounded(brush.Area.Inset(-2, -2), Palette.Void, 11);
        brush.Rounded(brush.Area, Palette.Blood, 9);
        brush.Text(ShownText, brush.Area, new FontSettings(Face.Head, FontSize, Caps: true), Palette.Print, Align.Center);
    }
}
