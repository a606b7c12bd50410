using System.Numerics;

namespace Morvane.Engine;

/// <summary>News: a count or a word on the upper right corner of what it marks. It pulses. Without text it is not there.</summary>
public sealed class Badge : Widget
{
    const float FontSize = 13, PulseSeconds = 1.6f, PulseSize = 0.07f;

    public Badge() => Pivot = Pivot.Left;

    public string Text { get; set => Set(ref field, value); } = "";

    protected override Vector2 Fit(Vector2 asked) =>
        new(asked.X > 0 ? asked.X : Math.Max(18, Brush.Length(Text, TextStyle.Caption, FontSize) + 11), asked.Y > 0 ? asked.Y : 18);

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
        brush.Text(Text, brush.Area, new Lettering(Face.Head, FontSize, 0, true), Ink.Print, Align.Center);
    }
}
