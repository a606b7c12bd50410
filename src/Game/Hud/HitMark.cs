using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The hit marker at the crosshair. Shows that a shot has hit, and whether it has killed.</summary>
public sealed class HitMark : Widget
{
    const float FadeSeconds = 0.25f, InnerRadius = 9, OuterRadius = 18, SoundInterval = 0.09f;

    /// <summary>Seconds by which the sound of a hit is delayed, so that it can be heard after the shot.</summary>
    internal const float SoundDelay = 0.04f;

    float left, nextSoundTime;
    bool isKill;

    internal bool IsKill => isKill;

    public HitMark() => Alpha = 0;

    /// <param name="sound">Null for flames, because burning zombies scream.</param>
    /// <param name="isLoud">Whether automatic fire or an explosion would drown the sound, which is louder then.</param>
    public void Show(bool kill, EffectID? sound, bool isLoud)
    {
        // At most eleven per second, even if many pellets hit.
        if (sound is { } effect && Clock.Time >= nextSoundTime)
        {
            nextSoundTime = Clock.Time + SoundInterval;
            SoundManager.instance.PlayAudio2D(effect, SoundDelay, isLoud ? 2 : 1);
        }
        // In a burst, or with many pellets, one deadly hit is enough to show a kill.
        Set(ref isKill, kill || (left > 0 && isKill));
        left = FadeSeconds;
    }

    protected override void OnFrame()
    {
        if (left <= 0)
            return;
        left -= Clock.Delta;
        Alpha = MathF.Sqrt(Math.Max(0, left / FadeSeconds));
    }

    protected override Vector2 Measure(Vector2 requested) => new(2 * OuterRadius);

    protected override void Paint(Brush brush)
    {
        const float Diagonal = 0.7071f;             // each coordinate of a diagonal unit vector
        var center = brush.Area.Center;
        for (int corner = 0; corner < 4; corner++)
        {
            var direction = new Vector2(corner % 2 == 0 ? -1 : 1, corner < 2 ? -1 : 1) * Diagonal;
            brush.Line(center + direction * (InnerRadius - 1), center + direction * (OuterRadius + 1), isKill ? 5.4f : 4.4f, Palette.Void.WithAlpha(0.7f));
            brush.Line(center + direction * InnerRadius, center + direction * OuterRadius, isKill ? 3.2f : 2.2f, isKill ? Palette.Blood : Palette.Bone);
        }
    }
}
