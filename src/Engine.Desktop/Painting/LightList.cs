using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>All light sources of this frame. Selects those that matter most for an object.</summary>
sealed class LightList
{
    public const int MaxLights = 16;

    /// <summary>Width of a figure in metres. A light that is closer to its centre may be inside it, or close behind it.</summary>
    const float BodyWidth = 1;

    readonly List<LightState> all = new(64);

    /// <summary>The lights that were selected last, those with the greatest weight first.</summary>
    readonly (float Weight, int Index)[] selected = new (float, int)[MaxLights];
    readonly Vector4[] positions = new Vector4[MaxLights], colours = new Vector4[MaxLights], directions = new Vector4[MaxLights];

    public void Collect(BattlePlace? place)
    {
        all.Clear();
        for (int i = 0; i < (place?.Lights.Count ?? 0); i++)
            all.Add(place!.Lights[i].GetState(Clock.Time));
        foreach (var light in PointLight.Active)
            if (light.Range > 0 && light.Intensity > 0)
                all.Add(new LightState(light.Transform.Position, ToLinear(light.Color) * light.Intensity, light.Range)
                {
                    UnbakedFraction = light.OnlyFigures ? 0 : 1,
                    Direction = light.Transform.Forward,
                    ConeCosine = light.Cone < 360 ? MathF.Cos(light.Cone * Angles.ToRadians / 2) : -1,
                });
        foreach (var effect in Effect.Active)
            effect.CollectLights(all);
    }

    public static Vector3 ToLinear(Color color) => new(MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f));

    /// <summary>Returns the attenuation of a light at a point; 0 outside its range or cone.</summary>
    static float GetAttenuation(in LightState light, Vector3 point)
    {
        var offset = point - light.Position;
        if (offset.LengthSquared() >= light.Range * light.Range)
            return 0;
        float distance = offset.Length(), fraction = distance / light.Range, edge = 1 - fraction * fraction * fraction * fraction;
        // A light without a cone has the cosine -1.
        bool isInCone = light.ConeCosine <= -0.99f || Vector3.Dot(offset, light.Direction) > light.ConeCosine * distance;
        return isInCone ? edge * edge / (distance * distance + 0.25f) : 0;
    }

    /// <summary>Returns the sum of all lights at a point, regardless of their direction.</summary>
    public Vector3 GetTotalLight(Vector3 point)
    {
        var sum = Vector3.Zero;
        foreach (var light in all)
            sum += light.Colour * GetAttenuation(light, point);
        return sum;
    }

    /// <summary>
    /// Returns the strongest light at a point as a directional light. Close lights that do not
    /// light the side facing the camera are ignored.
    /// </summary>
    public Sun FindStrongest(Vector3 point, Vector3 cameraPosition)
    {
        var (strongest, maxBrightness) = (new Sun(Vector3.UnitY, Vector3.Zero), 0f);
        foreach (ref readonly var light in CollectionsMarshal.AsSpan(all))
        {
            float attenuation = GetAttenuation(light, point);
            if (attenuation == 0)
                continue;
            // A light inside a body hardly lights its visible side, and one close behind it does not light it at all.
            // Without this check the gun would turn black with each muzzle flash.
            float squaredDistance = Vector3.DistanceSquared(light.Position, point) / (BodyWidth * BodyWidth);
            if (squaredDistance < 1 && Vector3.Dot(light.Position - point, cameraPosition - point) < 0)
                continue;
            attenuation *= Math.Min(1, squaredDistance);
            float brightness = attenuation * SumChannels(light.Colour);
            if (brightness > maxBrightness)
            {
                maxBrightness = brightness;
                var direction = Vector3.Normalize(light.Position - point + Vector3.UnitY * 1e-4f);
                strongest = new Sun(direction, light.Colour * attenuation);
            }
        }
        return strongest;
    }

    static float SumChannels(Vector3 colour) => colour.X + colour.Y + colour.Z;

    /// <summary>Sets the light uniforms of a shader to the lights that light a figure most, with their full brightness.</summary>
    public void SetStrongestUniforms(ShaderProgram program, Vector3 point, int maxCount)
    {
        int count = 0;
        for (int i = 0; i < all.Count; i++)
            Select(ref count, maxCount, GetAttenuation(all[i], point) * SumChannels(all[i].Colour), i);
        SetUniforms(program, count, withBaked: true);
    }

    /// <summary>
    /// Selects the lights that are not baked: flashes, torches and, unless <paramref name="withoutFlicker"/> is set, the flicker
    /// of the place's own lamps. Returns their number.
    /// </summary>
    public int SelectUnbaked(Vector3 cameraPosition, int maxCount, bool withoutFlicker)
    {
        int count = 0;
        for (int i = 0; i < all.Count; i++)
        {
            var light = all[i];
            // The light of the place's own lamps is baked, except for their flicker.
            if (withoutFlicker && light.UnbakedFraction != 1)
                continue;
            float brightness = SumChannels(light.Colour) * light.UnbakedFraction;
            float distance = Vector3.Distance(light.Position, cameraPosition);
            Select(ref count, maxCount, brightness * light.Range / (distance + 5), i);
        }
        return count;
    }

    /// <summary>Sets the light uniforms of a shader to the lights that were selected last, without their baked part.</summary>
    public void SetUnbakedUniforms(ShaderProgram program, int count) => SetUniforms(program, count, withBaked: false);

    /// <summary>Inserts a light into the selected ones by its weight, and drops the last one if there are too many.</summary>
    void Select(ref int count, int maxCount, float weight, int light)
    {
        const float MinVisibleWeight = 0.002f;
        if (weight <= MinVisibleWeight)
            return;
        int index = count;
        while (index > 0 && selected[index - 1].Weight < weight)
            index--;
        if (index >= maxCount)
            return;
        count = Math.Min(count + 1, maxCount);
        for (int i = count - 1; i > index; i--)
            selected[i] = selected[i - 1];
        selected[index] = (weight, light);
    }

    void SetUniforms(ShaderProgram program, int count, bool withBaked)
    {
        for (int i = 0; i < count; i++)
        {
            var light = all[selected[i].Index];
            positions[i] = new Vector4(light.Position, light.Range);
            colours[i] = new Vector4(light.Colour * (withBaked ? 1 : light.UnbakedFraction), 0);
            directions[i] = new Vector4(light.Direction, light.ConeCosine);
        }
        program.Set(Uniform.LightCount, count);
        program.Set(Uniform.LightPositions, positions.AsSpan(0, count));
        program.Set(Uniform.LightColours, colours.AsSpan(0, count));
        program.Set(Uniform.LightDirections, directions.AsSpan(0, count));
    }
}
