using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Mouse sensitivity at both ends of the slider.</summary>
    public float minSensitivity = 0.1f, maxSensitivity = 3;

    /// <summary>Applies the option for sound effects, which turns everything off except the music.</summary>
    public void ApplySoundOption()
    {
        foreach (var group in (ReadOnlySpan<SoundGroup>)[SoundGroup.Effects, SoundGroup.Voices, SoundGroup.Interface])
            Sounds.SetVolume(group, userData.isEnableSoundEffect ? 1 : 0);
    }

    /// <summary>Sets the sensitivity from the slider, 0 to 1.</summary>
    public void SetSensitivity(float valueSlider) =>
        userData.sensitivity = minSensitivity + (maxSensitivity - minSensitivity) * valueSlider;

    public float GetValueSliderSen() => (userData.sensitivity - minSensitivity) / (maxSensitivity - minSensitivity);

    public float GetSensitivity() => userData.sensitivity;
}
