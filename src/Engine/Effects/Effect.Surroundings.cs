using System.Numerics;

namespace Morvane.Engine;

// What an effect does to its surroundings: lights, sounds and camera shake.
public sealed partial class Effect
{
    /// <summary>Metres within which an effect is heard at full volume.</summary>
    const float SoundRange = 8;

    static readonly PerRun<Vector3> bloodColour = new(() => new Vector3(1, 0.05f, 0.035f));

    /// <summary>Multiplied with the colour of all blood.</summary>
    public static Vector3 BloodColour
    {
        get => bloodColour.Value;
        set => bloodColour.Value = value;
    }

    /// <summary>Strength of the camera shake at this camera position; 0 for none.</summary>
    public static float GetCameraShake(Vector3 cameraPosition)
    {
        float sum = 0;
        foreach (var effect in Active)
            if (effect is { IsAlive: true, data.Shake: { } shake } && effect.Time < shake.Duration)
                sum += shake.Strength * (1 - effect.Time / shake.Duration)
                    * MathF.Max(0, 1 - Vector3.Distance(cameraPosition, effect.Transform.Position) / shake.Range);
        return sum;
    }

    /// <summary>Adds the lights that the effect currently emits.</summary>
    public void CollectLights(List<LightState> into)
    {
        if (!IsAlive || data == null)
            return;
        foreach (var light in data.Lights)
        {
            float time = Time - light.Delay;
            if (time < 0 || (light.Duration > 0 ? time >= light.Duration : !IsPlaying))
                continue;
            float strength = light.Duration > 0 ? light.Intensity.Evaluate(time / light.Duration) : 1;
            strength *= 1 + light.Flicker * MathF.Sin(time * 31) * MathF.Sin(time * 17 + 1);
            var colour = light.Colour * strength;
            if (light.IsTinted)
                colour = ApplyTint(colour);
            into.Add(new LightState(Transform.Position + Vector3.Transform(light.Offset, Transform.Rotation) * scale, colour, light.Range * scale));
        }
    }

    void PlaySounds()
    {
        var sounds = data!.Sounds;
        for (; soundsPlayed < sounds.Length && Time >= sounds[soundsPlayed].Delay; soundsPlayed++)
            if (Resources.Sound(sounds[soundsPlayed].Path) is { } sound && !Sounds.IsAlreadyStarting(sound))
                Sounds.PlayAt(sounds[soundsPlayed].Path, Transform.Position, fullVolumeDistance: SoundRange);
    }
}
