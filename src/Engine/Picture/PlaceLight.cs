using System.Numerics;

namespace Morvane.Engine;

/// <summary>A lamp of a battle place. Only its flickering part (UnbakedFraction) lights the place live; the rest is baked.</summary>
public sealed record PlaceLight(Vector3 Position, Vector3 Colour, float Range, string Flicker, float UnbakedFraction, Vector3 Direction,
    float ConeCosine)
{
    public static PlaceLight Read(YamlBlock marker) => new(
        marker.Vector("position"), marker.Vector("colour"), marker.Number("range"), marker.Text("flicker", "steady"),
        marker.Number("unbaked_fraction"), marker.Vector("direction"),
        marker.Has("cone") ? MathF.Cos(marker.Number("cone") * Angles.ToRadians / 2) : -1);

    /// <summary>The state of the lamp at this time.</summary>
    public LightState GetState(float time)
    {
        float flickering = UnbakedFraction > 0 ? UnbakedFraction * GetBrightness(time) : 0, total = 1 - UnbakedFraction + flickering;
        return new LightState(Position, Colour * total, Range)
        {
            Direction = Direction, ConeCosine = ConeCosine, UnbakedFraction = total > 0 ? flickering / total : 0,
        };
    }

    /// <summary>Brightness at this time, about 1 on average. Each lamp has its own rhythm, based on its position.</summary>
    public float GetBrightness(float time)
    {
        float phase = Position.X * 1.7f + Position.Z * 0.9f;
        return Flicker switch
        {
            "neon" => Noise(time, phase, 2.3f) > 0.80f ? 0.25f : 1,
            "failing" => Noise(time, phase, 1.1f) > 0.15f ? (Noise(time, phase, 17) > 0 ? 1.1f : 0.35f) : 0.08f,
            "fire" => 1 + 0.22f * Noise(time, phase, 5) + 0.15f * Noise(time, phase, 13),
            "beacon" => 2 * MathF.Pow(MathF.Max(0, MathF.Sin(time * 5.5f + phase)), 2),
            _ => 1,
        };
    }

    static float Noise(float time, float phase, float speed) =>
        Wave(time * speed + phase) * Wave(time * speed * 1.73f + phase * 2.1f);

    static float Wave(float x) => MathF.Sin(x) * 0.6f + MathF.Sin(x * 2.39f + 1.3f) * 0.4f;
}
