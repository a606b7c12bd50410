using Morvane.Engine;

namespace QProject;

/// <summary>What a place sounds like while nothing happens, or something in it that always sounds.</summary>
public sealed class Ambience : Component
{
    const float FadeInSeconds = 2;

    /// <summary>Metres within which something that burns is heard in full.</summary>
    const float Reach = 10;

    [PathOf(typeof(Sound))] public string sound = "";
    public float volume = 1;

    /// <summary>Heard from where the object is.</summary>
    public bool isPlaced;

    protected override void OnFirstFrame()
    {
        var player = AddComponent<SoundPlayer>();
        (player.Sound, player.Loop, player.Volume, player.IsPlaced, player.Reach) = (Resources.Sound(sound), true, 0, isPlaced, Reach);
        // Two fires in one place would go in step.
        player.Play(-RandomSource.Named("ambience").Range(0, player.Sound?.Length ?? 0));
        player.FadeTo(volume, FadeInSeconds);
    }
}
