using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Without sound effects everything but the music is silent, whoever plays it.</summary>
    public void ApplySoundOption()
    {
        foreach (var group in (ReadOnlySpan<SoundGroup>)[SoundGroup.Effects, SoundGroup.Voices])
            Sounds.SetVolume(group, userData.isEnableSoundEffect ? 1 : 0);
        Sounds.SetVolume(SoundGroup.Music, userData.isEnableSoundBG ? 1 : 0);
    }
}
