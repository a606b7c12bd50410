using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>How fast the mouse turns the player, from one end of the slider to the other.</summary>
    public float minSensitivity = 0.1f, maxSensitivity = 3;

    /// <summary>Without sound effects everything but the music is silent, whoever plays it.</summary>
    public void ApplySoundOption()
    {
        foreach (var group in (ReadOnlySpan<SoundGroup>)[SoundGroup.Effects, SoundGroup.Voices, SoundGroup.Interface])
            Sounds.SetVolume(group, userData.isEnableSoundEffect ? 1 : 0);
    }

    /// <summary>Takes over the slider's place, 0 to 1.</summary>
    public void SetSensitivity(float valueSlider) =>
        userData.sensitivity = minSensitivity + (maxSensitivity - minSensitivity) * valueSlider;

    public float GetValueSliderSen() => (userData.sensitivity - minSensitivity) / (maxSensitivity - minSensitivity);

    public float GetSensitivity() => userData.sensitivity;
}
