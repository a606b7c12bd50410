using Morvane.Engine;

namespace QProject;

public sealed partial class SoundManager
{
    readonly SoundPlayer?[] aSLoopSound = new SoundPlayer?[3];

    /// <summary>Lets a sound go round in one of three places, until it is stopped there.</summary>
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

    /// <summary>Plays a sound that nobody hears, to have it ready.</summary>
    public void CacheAudio2D(string fileName) => PlayControlled(fileName, isControl: false)?.Volume = 0;

    public void StopLoopSound(int slot) => aSLoopSound[slot]?.Stop();
}
