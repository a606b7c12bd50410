namespace Morvane.Engine;

/// <summary>One clip on one <see cref="ClipPlayer"/>: how it is played there, and where it stands.</summary>
public sealed class ClipState
{
    readonly ClipPlayer player;
    WrapMode wrap;
    float weight, weightAhead, weightPace;

    internal ClipState(ClipPlayer player, string name, Clip clip) => (this.player, Name, Clip) = (player, name, clip);

    public string Name { get; }

    public Clip Clip { get; }

    /// <summary>Length in seconds at speed 1.</summary>
    public float Length => Clip.Seconds;

    public bool IsPlaying { get; internal set; }

    /// <summary>Clips on a higher layer hide those below for as long as they play.</summary>
    public int Layer { get; set; }

    /// <summary>Its share against others on its layer, and how much it hides of lower layers: 0 to 1.</summary>
    public float Weight
    {
        get => weight;
        set => weight = weightAhead = value;
    }

    public float Speed { get; set; } = 1;

    /// <summary>Seconds from the clip's start. What lies before a time that is set here raises no events.</summary>
    public float Time { get; set; }

    /// <summary>Set to <see cref="WrapMode.Default"/> it answers what the player or the clip itself says.</summary>
    public WrapMode Wrap
    {
        get => wrap != WrapMode.Default ? wrap : player.Wrap != WrapMode.Default ? player.Wrap : Clip.Wrap;
        set => wrap = value;
    }

    /// <summary>Rises whenever code starts or stops it: events of an earlier start are no longer raised.</summary>
    internal int Starts;

    /// <summary>It has not been shown since it was started: its first frame comes first.</summary>
    internal bool IsNew;

    /// <summary>It has come to its end in this frame.</summary>
    internal bool HasEnded;

    /// <summary>Moves on; answers how often it has begun anew.</summary>
    internal int Advance(float seconds)
    {
        Time += seconds * Speed;
        bool isBefore = Speed < 0 && Time < 0;
        if (Time < Length && !isBefore)
            return 0;
        if (Wrap != WrapMode.Loop || Length <= 0)
        {
            HasEnded = true;
            Time = isBefore ? 0 : Length;
            return 0;
        }
        int passes = (int)MathF.Floor(Time / Length);
        Time -= passes * Length;
        return Math.Abs(passes);
    }

    /// <summary>Goes back to its start by itself; what it has passed still counts.</summary>
    internal void End()
    {
        HasEnded = IsPlaying = false;
        Time = 0;
    }

    internal void TakeSettings(ClipState other) => (Layer, Speed, wrap) = (other.Layer, other.Speed, other.wrap);

    internal bool IsOnWayTo(float ahead) => weightAhead == ahead;

    internal void FadeTo(float ahead, float seconds)
    {
        weightAhead = ahead;
        weightPace = MathF.Abs(ahead - weight) / seconds;
    }

    internal void Fade(float seconds) => weight = weight < weightAhead
        ? Math.Min(weight + weightPace * seconds, weightAhead)
        : Math.Max(weight - weightPace * seconds, weightAhead);
}
