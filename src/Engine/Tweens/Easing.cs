namespace Morvane.Engine;

/// <summary>The easing functions.</summary>
static class Easing
{
    const float Overshoot = 1.70158f;

    /// <summary>Converts a fraction of the time into a fraction of the distance. Some functions overshoot and return.</summary>
    public static float Evaluate(Ease ease, float time) => ease switch
    {
        Ease.QuadIn => Power(time, 2),
        Ease.QuadOut => 1 - Power(1 - time, 2),
        Ease.QuadInOut => EaseInOut(Ease.QuadIn, time),
        Ease.CubicIn => Power(time, 3),
        Ease.CubicOut => 1 - Power(1 - time, 3),
        Ease.CubicInOut => EaseInOut(Ease.CubicIn, time),
        Ease.QuartIn => Power(time, 4),
        Ease.QuartOut => 1 - Power(1 - time, 4),
        Ease.QuartInOut => EaseInOut(Ease.QuartIn, time),
        Ease.SineIn => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.SineOut => MathF.Sin(time * MathF.PI / 2),
        Ease.SineInOut => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.BackIn => time * time * ((Overshoot + 1) * time - Overshoot),
        Ease.BackOut => 1 - Evaluate(Ease.BackIn, 1 - time),
        Ease.BackInOut => EaseInOut(Ease.BackIn, time),
        Ease.BounceIn => 1 - Bounce(1 - time),
        Ease.BounceOut => Bounce(time),
        Ease.BounceInOut => EaseInOut(Ease.BounceIn, time),
        _ => time,
    };

    /// <summary>Eases in and out along a cubic curve.</summary>
    public static float SmoothStep(float fraction) => fraction * fraction * (3 - 2 * fraction);

    static float Power(float time, int power)
    {
        float value = time;
        for (int i = 1; i < power; i++)
            value *= time;
        return value;
    }

    /// <summary>Ease-in-out: the given ease-in for the first half, and its mirror image for the second.</summary>
    static float EaseInOut(Ease easeIn, float time) =>
        time < 0.5f ? Evaluate(easeIn, time * 2) / 2 : 1 - Evaluate(easeIn, 2 - time * 2) / 2;

    static float Bounce(float time) => time switch
    {
        < 1 / 2.75f => 7.5625f * time * time,
        < 2 / 2.75f => 7.5625f * (time - 1.5f / 2.75f) * (time - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (time - 2.25f / 2.75f) * (time - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (time - 2.625f / 2.75f) * (time - 2.625f / 2.75f) + 0.984375f,
    };
}
