using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Says at the crosshair that a shot has hit, and whether it has killed.</summary>
public sealed class HitMark : Widget
{
    const float Seconds = 0.25f, Near = 9, Far = 18, BetweenSounds = 0.09f;

    /// <summary>So much later than the bang an answer is heard behind it.</summary>
    internal const float SoundDelay = 0.04f;

    float left, soundAgain;
    bool isKill;

    internal bool IsKill => isKill;

    public HitMark() => Alpha = 0;

    /// <param name="sound">None for flames: whoever burns cries.</param>
    /// <param name="isInNoise">Held triggers and blasts would drown the sound.</param>
    public void Show(bool kill, EffectID? sound, bool isInNoise)
    {
        // At most ten a second, however many pellets hit.
        if (sound is { } answer && Clock.Time >= soundAgain)
        {
            soundAgain = Clock.Time + BetweenSounds;
            SoundManager.instance.PlayAudio2D(answer, SoundDelay, isInNoise ? 2 : 1);
        }
        // Of a burst or many pellets the deadly one counts.
        Set(ref isKill, kill || (left > 0 && isKill));
        left = Seconds;
    }

    protected override void OnFrame()
    {
        if (left <= 0)
            return;
        left -= Clock.Delta;
        Alpha = MathF.Sqrt(Math.Max(0, left / Seconds));
    }

    protected override Vector2 Fit(Vector2 asked) => new(2 * Far);

    protected override void Paint(Brush brush)
    {
        var middle = brush.Area.Middle;
        for (int corner = 0; corner < 4; corner++)
        {
            var way = new Vector2(corner % 2 == 0 ? -1 : 1, corner < 2 ? -1 : 1) * 0.7071f;
            brush.Line(middle + way * (Near - 1), middle + way * (Far + 1), isKill ? 5.4f : 4.4f, Ink.Void.WithAlpha(0.7f));
            brush.Line(middle + way * Near, middle + way * Far, isKill ? 3.2f : 2.2f, isKill ? Ink.Blood : Ink.Bone);
        }
    }
}
