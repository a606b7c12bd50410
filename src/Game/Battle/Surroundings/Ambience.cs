using Morvane.Engine;

namespace QProject;

/// <summary>The background sound of a place, or the constant sound of an object in it.</summary>
public sealed class Ambience : Component
{
    const float FadeInSeconds = 2;

    /// <summary>Metres within which the sound has its full volume.</summary>
    const float Reach = 10;

    [PathOf(typeof(Sound))] public string sound = "";
    public float volume = 1;

    /// <summary>Whether the sound comes from the object's position.</summary>
    public bool isPositional;

    protected override void OnFirstFrame()
    {
        var player = AddComponent<SoundPlayer>();
        (player.Sound, player.Loop, player.Volume, player.IsPositional, player.FullVolumeDistance) = (Resources.Sound(sound), true, 0, isPositional, Reach);
        // Starts at a random time, so that two fires next to each other are not in sync.
        player.Play(-RandomSource.Named("ambience").Range(0, player.Sound?.Length ?? 0));
        player.FadeTo(volume, FadeInSeconds);
    }
}
