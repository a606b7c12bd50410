using System.Numerics;

namespace Morvane.Engine;

public enum Quality { Low, Medium, High }

/// <summary>How a run is carried out; what the game shows in it is the game's affair.</summary>
public sealed record HostOptions
{
    /// <summary>Stops after so many frames; 0 goes on until the game ends.</summary>
    public int Frames { get; init; }

    /// <summary>Length of every frame in seconds; 0 takes the time as it comes.</summary>
    public float Step { get; init; }

    /// <summary>Picture of the last frame.</summary>
    public string? Shot { get; init; }

    /// <summary>Folder for a picture at every n-th frame.</summary>
    public string? Shots { get; init; }

    public int Every { get; init; } = 60;

    /// <summary>Where saves and settings live; without it in the user's data folder.</summary>
    public string? Profile { get; init; }

    public int? Seed { get; init; }

    /// <summary>When the calendar begins; without it today, or in runs of fixed frames on a fixed day.</summary>
    public DateTime? Date { get; init; }

    /// <summary>Width and height in pixels that were asked for; without them a window suits its monitor.</summary>
    public (int Width, int Height)? Window { get; init; }

    /// <summary>The size of a picture that nobody chose.</summary>
    public Vector2 Size => Window is var (width, height) ? new Vector2(width, height) : new Vector2(1280, 720);

    public bool FullScreen { get; init; }

    public Quality? Quality { get; init; }

    /// <summary>Writes one line an event to the output.</summary>
    public bool Trace { get; init; }

    /// <summary>Plays without a window; pictures and sounds are left out, all else is the same.</summary>
    public bool Headless { get; init; }

    /// <summary>Somebody sits before the window and waits for nothing but the game.</summary>
    public bool IsWatched => !Headless && Step == 0 && Frames == 0 && Shot == null && Shots == null;

    public static HostOptions Take(Arguments arguments)
    {
        var options = new HostOptions();
        return options with
        {
            Frames = arguments.TakeAmount<int>("frames") ?? options.Frames,
            Step = arguments.TakeAmount<float>("step") ?? options.Step,
            Shot = arguments.TakeText("shot"),
            Shots = arguments.TakeText("shots"),
            Every = Math.Max(1, arguments.TakeNumber<int>("every") ?? options.Every),
            Profile = arguments.TakeText("profile"),
            Seed = arguments.TakeNumber<int>("seed"),
            Date = arguments.TakeDate("date"),
            Window = arguments.TakeSize("size"),
            FullScreen = arguments.TakeSwitch("fullscreen"),
            Quality = arguments.TakeChoice<Quality>("quality"),
            Trace = arguments.TakeSwitch("trace"),
            Headless = arguments.TakeSwitch("headless"),
        };
    }
}
