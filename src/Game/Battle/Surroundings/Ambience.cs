using Morvane.Engine;

namespace QProject;

/// <summary>What a place sounds like while nothing happens.</summary>
public sealed class Ambience : Component
{
    const float FadeInSeconds = 2;

    [PathOf(typeof(Sound))] public string sound = "";
    public float volume = 1;

    protected override void OnFirstFrame()
    {
        if (!QSystem.instance.userData.isEnableSoundEffect)
            return;
        var player = AddComponent<SoundPlayer>();
        (player.Sound, player.Loop, player.Volume) = (Resources.Sound(sound), true, 0);
        player.Play();
        player.FadeTo(volume, FadeInSeconds);
    }
}
