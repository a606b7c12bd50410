using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A rubber stamp in its colour: worn, and slightly rotated. It is never a button. <see cref="PlayStampAnimation"/> animates it.
/// </summary>
public sealed class Stamp : Widget
{
    const float StampSeconds = 0.14f;

    float remainingSeconds;

    public Stamp() => Color = Palette.BloodPrint;

    public string Text { get; set => Set(ref field, value); } = "";

    public float FontSize { get; set => Set(ref field, value); } = 30;

    public bool Framed { get; set => Set(ref field, value); } = true;

    /// <summary>Degrees counterclockwise.</summary>
    public float Tilt { get; set => Set(ref field, value); } = 5;

    FontSettings Font => new(Face.Head, FontSize, LetterSpacing: FontSize * 0.03f, Caps: true);

    protected override Vector2 Measure(Vector2 requested) => new(
        requested.X > 0 ? requested.X : Brush.MeasureText(Text, Font) + FontSize * 0.68f, requested.Y > 0 ? requested.Y : FontSize * 1.24f);

    /// <summary>Plays the animation of stamping.</summary>
    public void PlayStampAnimation()
    {
        remainingSeconds = StampSeconds;
        Transform.LocalScale = new Vector3(1.6f, 1.6f, 1);
    }

    protected internal override void OnFrame()
    {
        if (remainingSeconds <= 0)
            return;
        remainingSeconds = Math.Max(0, remainingSeconds - Clock.RealDelta);
        float fraction = 1 - remainingSeconds / StampSeconds;
        Transform.LocalScale = new Vector3(new Vector2(1.6f - 0.6f * fraction * fraction * fraction), 1);
    }

    protected internal override void Paint(Brush brush) => brush.Stamp(Text, brush.Area, Font, Color, Tilt, Framed);
}
