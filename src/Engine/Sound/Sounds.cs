using System.Numerics;

namespace Morvane.Engine;

/// <summary>Everything that is heard at once. Without a sound device all of it runs the same, silently.</summary>
public static class Sounds
{
    const int MostVoices = 64;

    sealed class State
    {
        public readonly List<Voice> Voices = [];
        public readonly float[] Groups = [1, 1, 1, 1];
        public float Volume = 0.8f;
        public bool IsPaused;
        public Transform? Listener;
        public Mixer? Mixer;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>Volume of everything, 0 to 1.</summary>
    public static float Volume
    {
        get => state.Value.Volume;
        set => state.Value.Volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>Holds every sound, as while the player is in another window.</summary>
    public static bool IsPaused
    {
        get => state.Value.IsPaused;
        set => state.Value.IsPaused = value;
    }

    /// <summary>All that sounds now waits, but for music and interface, until the game goes on. What starts meanwhile is heard.</summary>
    public static void Hold()
    {
        foreach (var voice in state.Value.Voices)
            voice.IsHeld |= voice.Group is SoundGroup.Effects or SoundGroup.Voices;
    }

    public static void GoOn()
    {
        foreach (var voice in state.Value.Voices)
            voice.IsHeld = false;
    }

    /// <summary>What was held is never heard again.</summary>
    public static void StopHeld()
    {
        foreach (var voice in state.Value.Voices)
            if (voice.IsHeld)
                voice.Stop();
    }

    /// <summary>Who hears placed sounds; the main camera unless another is set.</summary>
    public static Transform? Listener
    {
        get => state.Value.Listener;
        set => state.Value.Listener = value;
    }

    /// <summary>How many sounds play, in the background or waiting for their delay.</summary>
    public static int Count => state.Value.Voices.Count;

    internal static Transform? Ears => state.Value.Listener.OrNull() ?? Camera.Main.OrNull()?.Transform;

    /// <summary>Set by a host that has a sound device.</summary>
    internal static Mixer? Mixer
    {
        get => state.Value.Mixer;
        set => state.Value.Mixer = value;
    }

    public static float GetVolume(SoundGroup group) => state.Value.Groups[(int)group];

    public static void SetVolume(SoundGroup group, float volume) => state.Value.Groups[(int)group] = Math.Clamp(volume, 0, 1);

    /// <summary>Plays a sound once and forgets it. Answers its length in seconds, 0 when there is no such sound.</summary>
    public static float Play(string path, float delay = 0, float volume = 1, float pitch = 1, SoundGroup group = SoundGroup.Effects) =>
        Play(path, null, delay, volume, pitch, group);

    /// <summary>Plays a sound once at a place in the world.</summary>
    /// <param name="delay">Seconds until then; below zero it starts so far into the sound.</param>
    /// <param name="reach">Metres within which it has its full volume.</param>
    public static float PlayAt(string path, Vector3 place, float delay = 0, float volume = 1, float pitch = 1, SoundGroup group = SoundGroup.Effects,
        float reach = Voice.UsualReach) => Play(path, place, delay, volume, pitch, group, reach);

    /// <summary>This sound begins at nearly the same moment as one that starts now, or after a delay: a second would only make it louder.</summary>
    public static bool IsBeginning(Sound sound, float delay = 0)
    {
        foreach (var voice in state.Value.Voices)
            if (voice.BeginsWith(delay) && sound.Takes.Contains(voice.Take))
                return true;
        return false;
    }

    static float Play(string path, Vector3? place, float delay, float volume, float pitch, SoundGroup group, float reach = Voice.UsualReach)
    {
        if (Resources.Sound(path) is not { } sound)
            return 0;
        var take = sound.Choose();
        Start(new Voice(take, delay) { Volume = volume, Pitch = pitch, Group = group, Place = place, Reach = reach });
        return take.Length;
    }

    internal static void Start(Voice voice)
    {
        var voices = state.Value.Voices;
        if (voices.Count >= MostVoices && voices.Find(static old => old.Player is null) is { } oldest)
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
            if (!voice.IsOver)
                voice.Advance(seconds);
        voices.RemoveAll(static voice => voice.IsOver);
    }
}
