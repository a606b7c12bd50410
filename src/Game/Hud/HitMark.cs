using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The hit marker at the crosshair. Shows that a shot has hit, and whether it has killed.</summary>
public sealed class HitMark : Widget
{
    const float Seconds = 0.25f, Near = 9, Far = 18, BetweenSounds = 0.09f;

    /// <summary>Seconds by which the sound of a hit is delayed, so that it can be heard after the shot.</summary>
    internal const float SoundDelay = 0.04f;

    float left, soundAgain;
    bool isKill;

    internal bool IsKill => isKill;

    public HitMark() => Alpha = 0;

    /// <param name="sound">Null for flames, because burning zombies scream.</param>
    /// <param name="isInNoise">Whether automatic fire or an explosion would drown the sound, which is louder then.</param>
    public void Show(bool kill, EffectID? sound, bool isInNoise)
    {
        // At most eleven per second, even if many pellets hit.
        if (sound is { } answer && Clock.Time >= soundAgain)
        {
            soundAgain = Clock.Time + BetweenSounds;
            SoundManager.instance.PlayAudio2D(answer, SoundDelay, isInNoise ? 2 : 1);
        }
        // In a burst, or with many pellets, one deadly hit is enough to show a kill.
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
