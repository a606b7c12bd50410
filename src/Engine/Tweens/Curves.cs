namespace Morvane.Engine;

/// <summary>The easing functions.</summary>
static class Curves
{
    const float Swing = 1.70158f;

    /// <summary>Converts a fraction of the time into a fraction of the distance. Some functions overshoot and return.</summary>
    public static float At(Ease ease, float time) => ease switch
    {
        Ease.QuadIn => In(time, 2),
        Ease.QuadOut => 1 - In(1 - time, 2),
        Ease.QuadInOut => EaseInOut(Ease.QuadIn, time),
        Ease.CubicIn => In(time, 3),
        Ease.CubicOut => 1 - In(1 - time, 3),
        Ease.CubicInOut => EaseInOut(Ease.CubicIn, time),
        Ease.QuartIn => In(time, 4),
        Ease.QuartOut => 1 - In(1 - time, 4),
        Ease.QuartInOut => EaseInOut(Ease.QuartIn, time),
        Ease.SineIn => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.SineOut => MathF.Sin(time * MathF.PI / 2),
        Ease.SineInOut => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.BackIn => time * time * ((Swing + 1) * time - Swing),
        Ease.BackOut => 1 - At(Ease.BackIn, 1 - time),
        Ease.BackInOut => EaseInOut(Ease.BackIn, time),
        Ease.BounceIn => 1 - Bounce(1 - time),
        Ease.BounceOut => Bounce(time),
        Ease.BounceInOut => EaseInOut(Ease.BounceIn, time),
        _ => time,
    };

    static float In(float time, int power)
    {
        float value = time;
        for (int i = 1; i < power; i++)
            value *= time;
        return value;
    }

    /// <summary>Ease-in-out: the given ease-in for the first half, and its mirror image for the second.</summary>
    static float EaseInOut(Ease way, float time) =>
        time < 0.5f ? At(way, time * 2) / 2 : 1 - At(way, 2 - time * 2) / 2;

    static float Bounce(float time) => time switch
    {
        < 1 / 2.75f => 7.5625f * time * time,
        < 2 / 2.75f => 7.5625f * (time - 1.5f / 2.75f) * (time - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (time - 2.25f / 2.75f) * (time - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (time - 2.625f / 2.75f) * (time - 2.625f / 2.75f) + 0.984375f,
    };
}
