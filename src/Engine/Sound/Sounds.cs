using System.Numerics;

namespace Morvane.Engine;

/// <summary>All sounds that are playing. Without a sound device everything runs the same, but silently.</summary>
public static class Sounds
{
    const int MaxVoices = 64;

    sealed class State
    {
        public readonly List<Voice> Voices = [];
        public readonly float[] GroupVolumes = [1, 1, 1, 1];      // by SoundGroup
        public float Volume = 0.8f;
        public bool IsPaused;
        public Transform? Listener;
        public Mixer? Mixer;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Master volume, 0 to 1.</summary>
    public static float Volume
    {
        get => state.Value.Volume;
        set => state.Value.Volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>Whether all sounds are paused, for example while the player is in another window.</summary>
    public static bool IsPaused
    {
        get => state.Value.IsPaused;
        set => state.Value.IsPaused = value;
    }

    /// <summary>
    /// Pauses the current sounds of the groups Effects and Voices, until <see cref="ResumeEffects"/>. Sounds that start later
    /// are not paused.
    /// </summary>
    public static void PauseEffects()
    {
        foreach (var voice in state.Value.Voices)
            voice.IsPausedAsEffect |= voice.Group is SoundGroup.Effects or SoundGroup.Voices;
    }

    public static void ResumeEffects()
    {
        foreach (var voice in state.Value.Voices)
            voice.IsPausedAsEffect = false;
    }

    /// <summary>Stops the sounds that <see cref="PauseEffects"/> has paused.</summary>
    public static void StopPausedEffects()
    {
        foreach (var voice in state.Value.Voices)
            if (voice.IsPausedAsEffect)
                voice.Stop();
    }

    /// <summary>The position from which sounds with a position are heard; if null, that of the main camera.</summary>
    public static Transform? Listener
    {
        get => state.Value.Listener;
        set => state.Value.Listener = value;
    }

    /// <summary>Number of active sounds, including those that are paused or wait for their delay.</summary>
    public static int Count => state.Value.Voices.Count;

    internal static Transform? ListenerTransform => state.Value.Listener.OrNull() ?? Camera.Main.OrNull()?.Transform;

    /// <summary>Set by a host that has a sound device.</summary>
    internal static Mixer? Mixer
    {
        get => state.Value.Mixer;
        set => state.Value.Mixer = value;
    }

    public static float GetVolume(SoundGroup group) => state.Value.GroupVolumes[(int)group];

    public static void SetVolume(SoundGroup group, float volume) => state.Value.GroupVolumes[(int)group] = Math.Clamp(volume, 0, 1);

    /// <summary>Plays a sound once. Returns its length in seconds, or 0 if there is no such sound.</summary>
    public static float Play(string path, float delay = 0, float volume = 1, float pitch = 1, SoundGroup group = SoundGroup.Effects) =>
        Play(path, null, delay, volume, pitch, group);

    /// <summary>Plays a sound once at a position in the world.</summary>
    /// <param name="delay">Seconds until it starts. A negative value starts that far into the sound.</param>
    /// <param name="fullVolumeDistance">Metres within which it has its full volume.</param>
    public static float PlayAt(string path, Vector3 position, float delay = 0, float volume = 1, float pitch = 1, SoundGroup group = SoundGroup.Effects,
        float fullVolumeDistance = Voice.DefaultFullVolumeDistance) => Play(path, position, delay, volume, pitch, group, fullVolumeDistance);

    /// <summary>Whether the same sound already starts at nearly this moment. A second one would only make it louder.</summary>
    public static bool IsAlreadyStarting(Sound sound, float delay = 0)
    {
        foreach (var voice in state.Value.Voices)
            if (voice.StartsTogether(delay) && sound.Takes.Contains(voice.Take))
                return true;
        return false;
    }

    static float Play(string path, Vector3? position, float delay, float volume, float pitch, SoundGroup group,
        float fullVolumeDistance = Voice.DefaultFullVolumeDistance)
    {
        if (Resources.Sound(path) is not { } sound)
            return 0;
        var take = sound.ChooseTake();
        Start(new Voice(take, delay) { Volume = volume, Pitch = pitch, Group = group, Position = position, FullVolumeDistance = fullVolumeDistance });
        return take.Length;
    }

    internal static void Start(Voice voice)
    {
        var voices = state.Value.Voices;
        // Sounds of a SoundPlayer are never replaced, because their component controls them.
        if (voices.Count >= MaxVoices && voices.Find(static old => old.Player is null) is { } oldest)
        {
            oldest.Stop();
            voices.Remove(oldest);
        }
        voices.Add(voice);
        voice.Start(Mixer);
    }

    internal static void Advance(float seconds)
    {
        var voices = state.Value.Voices;
        foreach (var voice in voices)
            if (!voice.HasEnded)
                voice.Advance(seconds);
        voices.RemoveAll(static voice => voice.HasEnded);
    }
}
