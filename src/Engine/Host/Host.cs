using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The platform on which the game runs. It provides input and time, shows pictures and plays sound. Only one host runs at a
/// time. The game behaves the same on every host, except for pixels and sound.
/// </summary>
public abstract class Host(HostOptions options)
{
    static readonly DateTime FixedStart = new(2026, 1, 1, 12, 0, 0);
    static readonly PerRun<Host?> current = new(() => null);

    volatile bool isQuitting;
    string? failure;
    ScreenshotRequest? requestedScreenshot;

    /// <summary>The running host; null in tests that run frames themselves.</summary>
    public static Host? Current => current.Value;

    public HostOptions Options { get; } = options;

    /// <summary>Called when the player closes the window. Returning false keeps it open, for example to ask first.</summary>
    public Func<bool>? CanClose { get; set; }

    /// <summary>Whether the window must stay open. If the callback fails, the window closes.</summary>
    protected bool ShouldCancelClose()
    {
        try
        {
            return CanClose?.Invoke() == false;
        }
        catch (Exception error)
        {
            Log.Error($"The question before the window closes failed: {error}");
            return false;
        }
    }

    /// <summary>Starts reading what the first frames need, on other threads, because opening a window takes time.</summary>
    public Action? ReadAhead { get; init; }

    /// <summary>Size of the window or picture in pixels.</summary>
    public abstract Vector2 ScreenSize { get; }

    public virtual bool IsFullScreen { get; set; }

    /// <summary>Changes the size of the window.</summary>
    public virtual void Resize(Vector2 pixels) { }

    /// <summary>Runs the game until it quits or has run the given number of frames.</summary>
    public void Run(Action start)
    {
        PerRun.StartNew();
        current.Value = this;
        if (Options.FrameSeconds > 0)
            Clock.StartAt(Options.StartDate ?? FixedStart);
        else if (Options.StartDate is { } date)
            Clock.ShiftCalendar(date);
        if (Options.Seed is { } seed)
            RandomSource.SetSeed(seed);
        Open();
        try
        {
            start();
            for (int frame = 1; !isQuitting; frame++)
            {
                float elapsed = ReadInput();
                Input.BeginFrame();
                IsFrameRateUncapped = false;
                GameLoop.Frame(Options.FrameSeconds > 0 ? Options.FrameSeconds : elapsed);
                bool isLast = isQuitting || frame == Options.Frames;
                Show(ChooseScreenshot(frame, isLast));
                if (isLast)
                    break;
            }
            GameLoop.NotifyQuit();
            if (failure != null)
                throw new HostException(failure);
        }
        finally
        {
            Preferences.Release();
            Close();
        }
    }

    /// <summary>Ends the run after this frame. May be called from any thread.</summary>
    public void Quit() => isQuitting = true;

    /// <summary>
    /// Ends the run after this frame, as a failure: <see cref="Run"/> then throws a <see cref="HostException"/> with this
    /// reason.
    /// </summary>
    public void Fail(string reason)
    {
        failure = reason;
        Quit();
    }

    /// <summary>
    /// Whether the game is loading. Frames then follow each other without pause, and the window shows only some of them.
    /// It must be set again in each such frame.
    /// </summary>
    public bool IsFrameRateUncapped { get; set; }

    /// <summary>Saves a screenshot of this frame in the given size. Returns false if nothing is drawn.</summary>
    public virtual bool SaveScreenshot(string file, int width, int height)
    {
        requestedScreenshot = new ScreenshotRequest(file, width, height);
        return true;
    }

    /// <summary>
    /// Returns the screenshot to take of this frame. Those of the command line come first; the
    /// game's own then waits for the next frame.
    /// </summary>
    ScreenshotRequest? ChooseScreenshot(int frame, bool isLast)
    {
        if (isLast && Options.ScreenshotFile != null)
            return new ScreenshotRequest(Options.ScreenshotFile);
        if (Options.ScreenshotFolder != null && frame % Options.ScreenshotInterval == 0)
            return new ScreenshotRequest(Path.Combine(Options.ScreenshotFolder, $"{frame:D6}.png"));
        var request = requestedScreenshot;
        requestedScreenshot = null;
        return request;
    }

    /// <summary>Opens the window and the devices.</summary>
    protected abstract void Open();

    /// <summary>Reports the player's input to <see cref="Input"/>, and returns the seconds since the last call.</summary>
    protected abstract float ReadInput();

    /// <summary>Draws the frame, and saves it if a screenshot is requested.</summary>
    protected abstract void Show(ScreenshotRequest? screenshot);

    protected abstract void Close();
}
