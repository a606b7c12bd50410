namespace Morvane.Engine;

/// <summary>
/// An animation clip. It fits every model whose bones have the same names. All figures that play it share it, so an event
/// that is added here is raised by each of them.
/// </summary>
public sealed class Clip
{
    readonly Lazy<ClipFrames> frames;
    readonly List<ClipEvent> events = [];

    public string Name { get; set; }

    /// <summary>Length at speed 1.</summary>
    public float Seconds { get; }

    /// <summary>Wrap mode for players that set none.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>Sorted by time.</summary>
    public IReadOnlyList<ClipEvent> Events => events;

    internal ClipFrames Frames => frames.Value;

    internal Clip(string name, float seconds, Func<ClipFrames> read)
        : this(name, seconds, new Lazy<ClipFrames>(read)) { }

    Clip(string name, float seconds, Lazy<ClipFrames> frames) => (Name, Seconds, this.frames) = (name, seconds, frames);

    /// <summary>Adds an event. Clamps its time to the length of the clip.</summary>
    public void Add(ClipEvent clipEvent)
    {
        clipEvent = clipEvent with { Time = Math.Clamp(clipEvent.Time, 0, Seconds) };
        int index = events.Count;
        while (index > 0 && events[index - 1].Time > clipEvent.Time)
            index--;
        events.Insert(index, clipEvent);
    }

    /// <summary>Returns a copy with its own name, wrap mode and events.</summary>
    public Clip Copy(string? name = null)
    {
        var copy = new Clip(name ?? Name, Seconds, frames) { Wrap = Wrap };
        copy.events.AddRange(events);
        return copy;
    }
}
