using System.Numerics;

namespace Morvane.Engine;

/// <summary>A take that is playing, timed by the game's clocks. The device only follows, and may be missing.</summary>
sealed class Voice(Sound.Take take, float delay)
{
    readonly MixerChannel channel = new(-delay);
    double time = -delay;

    public float Volume = 1, Pitch = 1;
    public SoundGroup Group;
    public bool Loops, IsPaused;

    /// <summary>Whether <see cref="Sounds.PauseEffects"/> has paused it.</summary>
    public bool IsPausedAsEffect;

    /// <summary>The position from which it is heard; if null, it sounds the same everywhere.</summary>
    public Vector3? Position;

    public const float DefaultFullVolumeDistance = 4;

    /// <summary>Metres within which it has its full volume.</summary>
    public float FullVolumeDistance = DefaultFullVolumeDistance;

    /// <summary>The component that plays this voice. Its settings override those here.</summary>
    public SoundPlayer? Player;

    public bool HasEnded { get; private set; }

    public Sound.Take Take => take;

    /// <summary>Whether a sound with this delay would start at nearly the same time, and not be heard separately.</summary>
    public bool StartsTogether(float delay) => !HasEnded && Math.Abs(time + delay) < 0.04;

    public void Start(Mixer? mixer)
    {
        UpdateChannel();
        mixer?.Start(channel, take.Path);
    }

    public void Stop() => HasEnded = channel.IsStopped = true;

    public void Advance(float seconds)
    {
        if (!IsSuspended)
            time += seconds * (time < 0 ? 1 : Pitch);
        if (time >= take.Length && !Loops)
            HasEnded = true;                          // the channel ends by itself, at its last sample
        else
            UpdateChannel();
    }

    bool IsSuspended => IsPaused || IsPausedAsEffect || Sounds.IsPaused;

    /// <summary>Sends the state of this frame to the mixer.</summary>
    void UpdateChannel()
    {
        if (Player.OrNull() is { } player)
            (Volume, Pitch, Loops, Group, Position, FullVolumeDistance) = (player.Volume, player.Pitch, player.Loop, player.Group,
                player.IsPositional ? player.Transform.Position : null, player.FullVolumeDistance);
        Pitch = Math.Max(Pitch, 0.01f);
        float volume = Volume * Sounds.GetVolume(Group) * Sounds.Volume;
        var (left, right) = Position is { } position ? GetStereoVolumes(position) : (1, 1);
        (channel.Left, channel.Right, channel.Pitch) = (volume * left, volume * right, Pitch);
        (channel.Loops, channel.IsPaused) = (Loops, IsSuspended);
    }

    /// <summary>The volume on each side. Halves when the distance doubles, and is higher on the side of the sound.</summary>
    (float Left, float Right) GetStereoVolumes(Vector3 position)
    {
        if (Sounds.ListenerTransform is not { } listener)
            return (1, 1);
        var offset = position - listener.Position;
        float distance = offset.Length();
        float volume = FullVolumeDistance / Math.Max(distance, FullVolumeDistance);
        // Within a metre the panning fades to the centre. Even a sound far to one side is heard a little on the other.
        float side = distance < 0.01f ? 0 : Vector3.Dot(offset / distance, listener.Right) * Math.Min(1, distance) * 0.8f;
        return (volume * MathF.Sqrt(1 - side), volume * MathF.Sqrt(1 + side));
    }
}
