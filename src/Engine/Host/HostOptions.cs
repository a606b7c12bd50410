using System.Numerics;

namespace Morvane.Engine;

public enum Quality { Low, Medium, High }

/// <summary>Options for how a run is carried out. What the game shows in it is decided by the game.</summary>
public sealed record HostOptions
{
    /// <summary>Number of frames after which the run stops; 0 runs until the game ends.</summary>
    public int Frames { get; init; }

    /// <summary>Fixed length of every frame in seconds; 0 uses real time.</summary>
    public float Step { get; init; }

    /// <summary>File for a screenshot of the last frame.</summary>
    public string? Shot { get; init; }

    /// <summary>Folder for a screenshot of every n-th frame.</summary>
    public string? Shots { get; init; }

    public int Every { get; init; } = 60;

    /// <summary>Folder for saves and settings; if null, one in the user's data folder.</summary>
    public string? Profile { get; init; }

    public int? Seed { get; init; }

    /// <summary>Start date of the calendar; if null, today, or a fixed day in runs with a fixed frame length.</summary>
    public DateTime? Date { get; init; }

    /// <summary>Requested width and height in pixels; if null, the window fits its monitor.</summary>
    public (int Width, int Height)? Window { get; init; }

    /// <summary>The requested size, or else a default one.</summary>
    public Vector2 Size => Window is var (width, height) ? new Vector2(width, height) : new Vector2(1280, 720);

    public bool FullScreen { get; init; }

    public Quality? Quality { get; init; }

    /// <summary>Whether to write one line per event to the output.</summary>
    public bool Trace { get; init; }

    /// <summary>Whether to run without a window. Pictures and sounds are left out; everything else is the same.</summary>
    public bool Headless { get; init; }

    /// <summary>Whether a player sits at the window, as opposed to a test or a recording.</summary>
    public bool IsInteractive => !Headless && Step == 0 && Frames == 0 && Shot == null && Shots == null;

    public static HostOptions Parse(Arguments arguments)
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
