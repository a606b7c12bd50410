using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A rubber stamp in its colour: worn, and slightly rotated. It is never a button. <see cref="PlayStampAnimation"/> animates it.
/// </summary>
public sealed class Stamp : Widget
{
    const float FallSeconds = 0.14f;

    float falling;

    public Stamp() => Color = Ink.BloodPrint;

    public string Text { get; set => Set(ref field, value); } = "";

    public float FontSize { get; set => Set(ref field, value); } = 30;

    public bool Framed { get; set => Set(ref field, value); } = true;

    /// <summary>Degrees counterclockwise.</summary>
    public float Tilt { get; set => Set(ref field, value); } = 5;

    Lettering Lettering => new(Face.Head, FontSize, FontSize * 0.03f, true);

    protected override Vector2 Fit(Vector2 asked) => new(
        asked.X > 0 ? asked.X : Brush.Length(Text, Lettering) + FontSize * 0.68f, asked.Y > 0 ? asked.Y : FontSize * 1.24f);

    /// <summary>Plays the animation of stamping.</summary>
    public void PlayStampAnimation()
    {
        falling = FallSeconds;
        Transform.LocalScale = new Vector3(1.6f, 1.6f, 1);
    }

    protected internal override void OnFrame()
    {
        if (falling <= 0)
            return;
        falling = Math.Max(0, falling - Clock.RealDelta);
        float fraction = 1 - falling / FallSeconds;
        Transform.LocalScale = new Vector3(new Vector2(1.6f - 0.6f * fraction * fraction * fraction), 1);
    }

    protected internal override void Paint(Brush brush) => brush.Stamp(Text, brush.Area, Lettering, Color, Tilt, Framed);
}
