using Morvane.Engine;

namespace QProject;

public sealed partial class SoundManager
{
    readonly SoundPlayer?[] aSLoopSound = new SoundPlayer?[3];

    /// <summary>Plays a sound in a loop in one of three slots, until it is stopped there.</summary>
    public void PlayLoopSound(int slot, string filename)
    {
        if (!AreEffectsOn)
            return;
        var source = aSLoopSound[slot] ??= new SceneObject($"Sound/spin_{slot}", Transform).AddComponent<SoundPlayer>();
        if (source.IsPlaying)
            return;
        (source.Sound, source.Loop, source.Volume) = (GetFreeAudioClip(filename), true, 1);
        source.Play();
    }

    /// <summary>Plays a sound silently to preload it.</summary>
    public void CacheAudio2D(string fileName) => PlayControlled(fileName, isExclusive: false)?.Volume = 0;

    public void StopLoopSound(int slot) => aSLoopSound[slot]?.Stop();
}
