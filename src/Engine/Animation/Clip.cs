namespace Morvane.Engine;

/// <summary>
/// One movement. It fits every model whose bones have the same names, and all who play it share it: an event that is added
/// here is raised by each of them.
/// </summary>
public sealed class Clip
{
    readonly Lazy<ClipFrames> frames;
    readonly List<ClipEvent> events = [];

    public string Name { get; set; }

    /// <summary>Length at speed 1.</summary>
    public float Seconds { get; }

    /// <summary>For players that leave it to the clip.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>By time.</summary>
    public IReadOnlyList<ClipEvent> Events => events;

    internal ClipFrames Frames => frames.Value;

    internal Clip(string name, float seconds, Func<ClipFrames> read)
        : this(name, seconds, new Lazy<ClipFrames>(read)) { }

    Clip(string name, float seconds, Lazy<ClipFrames> frames) => (Name, Seconds, this.frames) = (name, seconds, frames);

    /// <summary>Adds an event; a time outside the clip is taken to its nearest end.</summary>
    public void Add(ClipEvent added)
    {
        added = added with { Time = Math.Clamp(added.Time, 0, Seconds) };
        int place = events.Count;
        while (place > 0 && events[place - 1].Time > added.Time)
            place--;
        events.Insert(place, added);
    }

    /// <summary>The same movement with a name, wrap mode and events of its own.</summary>
    public Clip Copy(string? name = null)
    {
        var copy = new Clip(name ?? Name, Seconds, frames) { Wrap = Wrap };
        copy.events.AddRange(events);
        return copy;
    }
}
