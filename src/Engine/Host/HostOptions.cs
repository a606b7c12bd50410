using System.Numerics;

namespace Morvane.Engine;

/// <summary>The graphics quality, from an old laptop to a large graphics card.</summary>
public enum Quality { Low, Medium, High }

/// <summary>Options for how a run is carried out. What the game shows in it is decided by the game.</summary>
public sealed record HostOptions
{
    /// <summary>Number of frames after which the run stops; 0 runs until the game ends.</summary>
    public int Frames { get; init; }

    /// <summary>Fixed length of every frame in seconds; 0 uses real time.</summary>
    public float FrameSeconds { get; init; }

    /// <summary>File for a screenshot of the last frame.</summary>
    public string? ScreenshotFile { get; init; }

    /// <summary>Folder for a screenshot of every n-th frame.</summary>
    public string? ScreenshotFolder { get; init; }

    public int ScreenshotInterval { get; init; } = 60;

    /// <summary>Folder for saves and settings; if null, one in the user's data folder.</summary>
    public string? Profile { get; init; }

    public int? Seed { get; init; }

    /// <summary>Start date of the calendar; if null, today, or a fixed day in runs with a fixed frame length.</summary>
    public DateTime? StartDate { get; init; }

    /// <summary>Requested width and height in pixels; if null, the window fits its monitor.</summary>
    public (int Width, int Height)? WindowSize { get; init; }

    /// <summary>The requested size, or else a default one.</summary>
    public Vector2 Size => WindowSize is var (width, height) ? new Vector2(width, height) : new Vector2(1280, 720);

    public bool FullScreen { get; init; }

    public Quality? Quality { get; init; }

    /// <summary>Whether to write one line per event to the output.</summary>
    public bool Trace { get; init; }

    /// <summary>Whether to run without a window. Pictures and sounds are left out; everything else is the same.</summary>
    public bool Headless { get; init; }

    /// <summary>Whether a player sits at the window, as opposed to a test or a recording.</summary>
    public bool IsInteractive => !Headless && FrameSeconds == 0 && Frames == 0 && ScreenshotFile == null && ScreenshotFolder == null;

    public static HostOptions Parse(Arguments arguments)
    {
        var options = new HostOptions();
        return options with
        {
            Frames = arguments.ReadAmount<int>("frames") ?? options.Frames,
            FrameSeconds = arguments.ReadAmount<float>("step") ?? options.FrameSeconds,
            ScreenshotFile = arguments.ReadText("shot"),
            ScreenshotFolder = arguments.ReadText("shots"),
            ScreenshotInterval = Math.Max(1, arguments.ReadNumber<int>("every") ?? options.ScreenshotInterval),
            Profile = arguments.ReadText("profile"),
            Seed = arguments.ReadNumber<int>("seed"),
            StartDate = arguments.ReadDate("date"),
            WindowSize = arguments.ReadSize("size"),
            FullScreen = arguments.ReadSwitch("fullscreen"),
            Quality = arguments.ReadChoice<Quality>("quality"),
            Trace = arguments.ReadSwitch("trace"),
            Headless = arguments.ReadSwitch("headless"),
        };
    }
}
