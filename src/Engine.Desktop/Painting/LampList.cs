using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>All light sources of this frame. Selects those that matter most for an object.</summary>
sealed class LampList
{
    public const int MaxLamps = 16;

    /// <summary>Width of a figure in metres. A light that is closer to its centre may be inside it, or close behind it.</summary>
    const float BodyWidth = 1;

    readonly List<LightState> all = new(64);

    /// <summary>The lights that were selected last, those with the greatest weight first.</summary>
    readonly (float Weight, int Lamp)[] chosen = new (float, int)[MaxLamps];
    readonly Vector4[] places = new Vector4[MaxLamps], colours = new Vector4[MaxLamps], aims = new Vector4[MaxLamps];

    public void Collect(BattlePlace? place)
    {
        all.Clear();
        for (int i = 0; i < (place?.Lamps.Count ?? 0); i++)
            all.Add(place!.Lamps[i].Now(Clock.Time));
        foreach (var light in PointLight.Active)
            if (light.Range > 0 && light.Intensity > 0)
                all.Add(new LightState(light.Transform.Position, Linear(light.Color) * light.Intensity, light.Range)
                {
                    UnbakedFraction = light.OnlyFigures ? 0 : 1,
                    Aim = light.Transform.Forward,
                    ConeCosine = light.Cone < 360 ? MathF.Cos(light.Cone * Angles.ToRadians / 2) : -1,
                });
        foreach (var effect in Effect.Active)
            effect.CollectLights(all);
    }

    public static Vector3 Linear(Color color) => new(MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f));

    /// <summary>Returns the attenuation of a light at a point; 0 outside its range or cone.</summary>
    static float GetAttenuation(in LightState lamp, Vector3 point)
    {
        var way = point - lamp.Place;
        if (way.LengthSquared() >= lamp.Range * lamp.Range)
            return 0;
        float distance = way.Length(), fraction = distance / lamp.Range, edge = 1 - fraction * fraction * fraction * fraction;
        bool isInCone = lamp.ConeCosine <= -0.99f || Vector3.Dot(way, lamp.Aim) > lamp.ConeCosine * distance;
        return isInCone ? edge * edge / (distance * distance + 0.25f) : 0;
    }

    /// <summary>Returns the sum of all lights at a point, regardless of their direction.</summary>
    public Vector3 At(Vector3 point)
    {
        var sum = Vector3.Zero;
        foreach (var lamp in all)
            sum += lamp.Colour * GetAttenuation(lamp, point);
        return sum;
    }

    /// <summary>
    /// Returns the strongest light at a point as a directional light. Close lights that do not
    /// light the side facing the camera are ignored.
    /// </summary>
    public Sun StrongestAt(Vector3 point, Vector3 eye)
    {
        var (strongest, most) = (new Sun(Vector3.UnitY, Vector3.Zero), 0f);
        foreach (ref readonly var lamp in CollectionsMarshal.AsSpan(all))
        {
            float fraction = GetAttenuation(lamp, point);
            if (fraction == 0)
                continue;
            // A light inside a body hardly lights its visible side, and one close behind it does not light it at all.
            // Without this check the gun would turn black with each muzzle flash.
            float nearness = Vector3.DistanceSquared(lamp.Place, point) / (BodyWidth * BodyWidth);
            if (nearness < 1 && Vector3.Dot(lamp.Place - point, eye - point) < 0)
                continue;
            fraction *= Math.Min(1, nearness);
            float light = fraction * Sum(lamp.Colour);
            if (light > most)
                (strongest, most) = (new Sun(Vector3.Normalize(lamp.Place - point + Vector3.UnitY * 1e-4f), lamp.Colour * fraction), light);
        }
        return strongest;
    }

    static float Sum(Vector3 colour) => colour.X + colour.Y + colour.Z;

    /// <summary>Sets the light uniforms of a shader to the lights that light a figure most, with their full brightness.</summary>
    public void SetStrongestUniforms(ShaderProgram program, Vector3 point, int most)
    {
        int count = 0;
        for (int i = 0; i < all.Count; i++)
            Choose(ref count, most, GetAttenuation(all[i], point) * Sum(all[i].Colour), i);
        SetUniforms(program, count, withBaked: true);
    }

    /// <summary>
    /// Selects the lights that are not baked: flashes, torches and, unless <paramref name="onlyShort"/> is set, the flicker
    /// of the place's own lamps. Returns their number.
    /// </summary>
    public int ChooseUnbaked(Vector3 eye, int most, bool onlyShort)
    {
        int count = 0;
        for (int i = 0; i < all.Count; i++)
        {
            var lamp = all[i];
            if (!onlyShort || lamp.UnbakedFraction == 1)
                Choose(ref count, most, Sum(lamp.Colour) * lamp.UnbakedFraction * lamp.Range / (Vector3.Distance(lamp.Place, eye) + 5), i);
        }
        return count;
    }

    /// <summary>Sets the light uniforms of a shader to the lights that were selected last, without their baked part.</summary>
    public void SetUnbakedUniforms(ShaderProgram program, int count) => SetUniforms(program, count, withBaked: false);

    void Choose(ref int count, int most, float weight, int lamp)
    {
        if (weight <= 0.002f)
            return;
        int index = count;
        while (index > 0 && chosen[index - 1].Weight < weight)
            index--;
        if (index >= most)
            return;
        count = Math.Min(count + 1, most);
        for (int i = count - 1; i > index; i--)
            chosen[i] = chosen[i - 1];
        chosen[index] = (weight, lamp);
    }

    void SetUniforms(ShaderProgram program, int count, bool withBaked)
    {
        for (int i = 0; i < count; i++)
        {
            var lamp = all[chosen[i].Lamp];
            places[i] = new Vector4(lamp.Place, lamp.Range);
            colours[i] = new Vector4(lamp.Colour * (withBaked ? 1 : lamp.UnbakedFraction), 0);
            aims[i] = new Vector4(lamp.Aim, lamp.ConeCosine);
        }
        program.Set(Uniform.LampCount, count);
        program.Set(Uniform.LampPlace, places.AsSpan(0, count));
        program.Set(Uniform.LampColour, colours.AsSpan(0, count));
        program.Set(Uniform.LampAim, aims.AsSpan(0, count));
    }
}
