namespace QProject;

// Easing curves for small effects, by a fraction of the time from 0 to 1.
public static partial class QUtil
{
    const float HALFPI = MathF.PI / 2;

    public static float SineEaseIn(float p) => MathF.Sin((p - 1) * HALFPI) + 1;

    public static float SineEaseOut(float p) => MathF.Sin(p * HALFPI);

    public static float easeInExpo(float p) => MathF.Pow(2, 10 * (p - 1));

    public static float easeInCubic(float p) => p * p * p;

    /// <summary>Rises from b by half of c in half of the duration d, and returns.</summary>
    public static float easeInOutSinePingPong(float t, float b, float c, float d)
    {
        float half = d / 2;
        return -c / 2 * (MathF.Cos((t >= half ? d - t : t) * HALFPI / half) - 1) + b;
    }

    /// <summary>Rises from 0 to 1 in half of the time, and returns.</summary>
    public static float easeInOutQuadPingPong(float t)
    {
        float u = 2 * (t >= 0.5f ? 1 - t : t);
        return u < 0.5f ? 2 * u * u : u * (4 - 2 * u) - 1;
    }
}
