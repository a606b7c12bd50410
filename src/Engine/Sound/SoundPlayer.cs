namespace Morvane.Engine;

/// <summary>Plays one sound at a time from its object, and stops when it is disabled. An object may have several.</summary>
public sealed class SoundPlayer : Component
{
    Voice? voice;
    Sound? sound;
    float fadeTarget, remainingFadeSeconds;

    public Sound? Sound
    {
        get => sound;
        set
        {
            sound = value;
            if (value is { Takes: [var first, ..] })
                Sounds.Mixer?.Prepare(first.Path);
        }
    }

    /// <summary>Factor on the volume of the recording: 0 is silent, 1 leaves it unchanged.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>2 is an octave higher and twice as fast.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    public SoundGroup Group { get; set; }

    /// <summary>Whether it starts automatically when the component becomes active.</summary>
    public bool PlaysWhenEnabled { get; set; }

    /// <summary>Whether it is heard from the object's position: quieter with distance, and from its side.</summary>
    public bool IsPositional { get; set; }

    /// <summary>Metres within which a positional sound has its full volume.</summary>
    public float FullVolumeDistance { get; set; } = Voice.DefaultFullVolumeDistance;

    /// <summary>Also true while it waits for its delay; false while paused.</summary>
    public bool IsPlaying => voice is { HasEnded: false, IsPaused: false };

    /// <summary>Resumes a paused sound; otherwise starts the sound from its beginning.</summary>
    /// <param name="delay">Seconds until it starts. A negative value starts that far into the sound.</param>
    public void Play(float delay = 0)
    {
        if (voice is { HasEnded: false, IsPaused: true })
        {
            voice.IsPaused = false;
            return;
        }
        Stop();
        if (Sound == null || !IsActive)
            return;
        voice = new Voice(Sound.ChooseTake(), delay) { Player = this };
        Sounds.Start(voice);
    }

    public void Pause()
    {
        if (voice != null)
            voice.IsPaused = true;
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    /// <summary>Fades the volume to a value in this many seconds of real time. A later fade replaces an earlier one.</summary>
    public void FadeTo(float volume, float seconds)
    {
        (fadeTarget, remainingFadeSeconds) = (volume, seconds);
        if (seconds <= 0)
            Volume = volume;
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnFrame()
    {
        if (remainingFadeSeconds <= 0)
            return;
        float elapsed = Math.Min(Clock.RealDelta, remainingFadeSeconds);
        Volume += (fadeTarget - Volume) * elapsed / remainingFadeSeconds;
        remainingFadeSeconds -= elapsed;
    }
}
