namespace Morvane.Engine;

/// <summary>One clip on one <see cref="ClipPlayer"/>, with its settings and its current time.</summary>
public sealed class ClipState
{
    readonly ClipPlayer player;
    WrapMode wrap;
    float weight, targetWeight, weightSpeed;

    internal ClipState(ClipPlayer player, string name, Clip clip) => (this.player, Name, Clip) = (player, name, clip);

    public string Name { get; }

    public Clip Clip { get; }

    /// <summary>Length in seconds at speed 1.</summary>
    public float Length => Clip.Seconds;

    public bool IsPlaying { get; internal set; }

    /// <summary>Clips on a higher layer hide those below for as long as they play.</summary>
    public int Layer { get; set; }

    /// <summary>Its weight among the clips on its layer, and how much it hides of lower layers: 0 to 1.</summary>
    public float Weight
    {
        get => weight;
        set => weight = targetWeight = value;
    }

    /// <summary>Speed factor: 1 is the speed of the clip itself, and a negative value plays it backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds from the clip's start. If it is set, events before the new time are not raised.</summary>
    public float Time { get; set; }

    /// <summary>
    /// What happens at the end of the clip. If it was set to <see cref="WrapMode.Default"/>, returns the mode of the player
    /// or else of the clip.
    /// </summary>
    public WrapMode Wrap
    {
        get => wrap != WrapMode.Default ? wrap : player.Wrap != WrapMode.Default ? player.Wrap : Clip.Wrap;
        set => wrap = value;
    }

    /// <summary>Incremented whenever code starts or stops it, so that events of an earlier start are no longer raised.</summary>
    internal int StartCount;

    /// <summary>Whether it has not been shown since it was started. Its first frame must be shown before it advances.</summary>
    internal bool IsNew;

    /// <summary>Whether it reached its end in this frame.</summary>
    internal bool HasEnded;

    /// <summary>Advances the time. Returns how many times the clip has wrapped.</summary>
    internal int Advance(float seconds)
    {
        Time += seconds * Speed;
        bool isBeforeStart = Speed < 0 && Time < 0;
        if (Time < Length && !isBeforeStart)
            return 0;
        if (Wrap != WrapMode.Loop || Length <= 0)
        {
            HasEnded = true;
            Time = isBeforeStart ? 0 : Length;
            return 0;
        }
        int passes = (int)MathF.Floor(Time / Length);
        Time -= passes * Length;
        return Math.Abs(passes);
    }

    /// <summary>Called when the clip ends by itself. Resets it, but the events that it has passed are still raised.</summary>
    internal void End()
    {
        HasEnded = IsPlaying = false;
        Time = 0;
    }

    internal void CopySettings(ClipState other) => (Layer, Speed, wrap) = (other.Layer, other.Speed, other.wrap);

    internal bool IsFadingTo(float target) => targetWeight == target;

    internal void FadeTo(float target, float seconds)
    {
        targetWeight = target;
        weightSpeed = MathF.Abs(target - weight) / seconds;
    }

    internal void Fade(float seconds) => weight = weight < targetWeight
        ? Math.Min(weight + weightSpeed * seconds, targetWeight)
        : Math.Max(weight - weightSpeed * seconds, targetWeight);
}
