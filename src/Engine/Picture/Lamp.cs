using System.Numerics;

namespace Morvane.Engine;

/// <summary>A lamp of a battle place. Only its flickering part (UnbakedFraction) lights the place live; the rest is baked.</summary>
public sealed record Lamp(Vector3 Place, Vector3 Colour, float Range, string Flicker, float UnbakedFraction, Vector3 Aim,
    float ConeCosine)
{
    public static Lamp Read(Markers marker) => new(
        marker.Vector("at"), marker.Vector("colour"), marker.Number("range"), marker.Text("flicker", "steady"),
        marker.Number("moving_share"), marker.Vector("aim"),
        marker.Has("cone") ? MathF.Cos(marker.Number("cone") * Angles.ToRadians / 2) : -1);

    /// <summary>The state of the lamp at this time.</summary>
    public LightState Now(float time)
    {
        float moving = UnbakedFraction > 0 ? UnbakedFraction * Brightness(time) : 0, whole = 1 - UnbakedFraction + moving;
        return new LightState(Place, Colour * whole, Range)
        {
            Aim = Aim, ConeCosine = ConeCosine, UnbakedFraction = whole > 0 ? moving / whole : 0,
        };
    }

    /// <summary>Brightness at this time, about 1 on average. Each lamp has its own rhythm, based on its position.</summary>
    public float Brightness(float time)
    {
        float own = Place.X * 1.7f + Place.Z * 0.9f;
        return Flicker switch
        {
            "neon" => Noise(time, own, 2.3f) > 0.80f ? 0.25f : 1,
            "failing" => Noise(time, own, 1.1f) > 0.15f ? (Noise(time, own, 17) > 0 ? 1.1f : 0.35f) : 0.08f,
            "fire" => 1 + 0.22f * Noise(time, own, 5) + 0.15f * Noise(time, own, 13),
            "beacon" => 2 * MathF.Pow(MathF.Max(0, MathF.Sin(time * 5.5f + own)), 2),
            _ => 1,
        };
    }

    static float Noise(float time, float own, float speed) =>
        Wave(time * speed + own) * Wave(time * speed * 1.73f + own * 2.1f);

    static float Wave(float x) => MathF.Sin(x) * 0.6f + MathF.Sin(x * 2.39f + 1.3f) * 0.4f;
}
