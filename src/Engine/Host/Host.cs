using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// What the game runs on: it feeds input and time, shows pictures and makes sound. Only one runs at a time. The same game
/// behaves alike on every host but for pixels and sound.
/// </summary>
public abstract class Host(HostOptions options)
{
    static readonly DateTime FixedStart = new(2026, 1, 1, 12, 0, 0);
    static readonly PerRun<Host?> current = new(() => null);

    volatile bool isQuitting;
    string? failure;
    PictureOrder? wanted;

    /// <summary>The running host; none in tests that drive frames themselves.</summary>
    public static Host? Current => current.Value;

    public HostOptions Options { get; } = options;

    /// <summary>Asked when the player closes the window. False keeps it open, for a word before it goes.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>Asks. A question that fails keeps nobody.</summary>
    protected bool AsksToStay()
    {
        try
        {
            return MayClose?.Invoke() == false;
        }
        catch (Exception error)
        {
            Log.Error($"The question before the window closes failed: {error}");
            return false;
        }
    }

    /// <summary>Begins to read, on other threads, what the first frames need: a window takes its time to open.</summary>
    public Action? ReadAhead { get; init; }

    /// <summary>Size of the window or picture in pixels.</summary>
    public abstract Vector2 ScreenSize { get; }

    public virtual bool IsFullScreen { get; set; }

    /// <summary>Gives the window another size.</summary>
    public virtual void Resize(Vector2 pixels) { }

    /// <summary>Runs the game until it quits or the frames are used up.</summary>
    public void Run(Action start)
    {
        PerRun.StartNew();
        current.Value = this;
        if (Options.Step > 0)
            Clock.StartAt(Options.Date ?? FixedStart);
        else if (Options.Date is { } date)
            Clock.ShiftCalendar(date);
        if (Options.Seed is { } seed)
            RandomSource.SetSeed(seed);
        Open();
        try
        {
            start();
            for (int frame = 1; !isQuitting; frame++)
            {
                float passed = ReadInput();
                Input.BeginFrame();
                IsHurried = false;
                GameLoop.Frame(Options.Step > 0 ? Options.Step : passed);
                bool isLast = isQuitting || frame == Options.Frames;
                Show(ChoosePicture(frame, isLast));
                if (isLast)
                    break;
            }
            GameLoop.TellQuit();
            if (failure != null)
                throw new HostException(failure);
        }
        finally
        {
            Preferences.Release();
            Close();
        }
    }

    /// <summary>Ends the run after this frame. Any thread may ask for it.</summary>
    public void Quit() => isQuitting = true;

    /// <summary>Ends the run after this frame, too, but as one that could not do what was asked for: <see cref="Run"/> throws the reason.</summary>
    public void Fail(string reason)
    {
        failure = reason;
        Quit();
    }

    /// <summary>
    /// The game is loading: frames follow each other at once, and the window shows only some of them. Set it in each such frame.
    /// </summary>
    public bool IsHurried { get; set; }

    /// <summary>Saves what this frame shows, in a size of its own. Answers false where nothing is drawn.</summary>
    public virtual bool SavePicture(string file, int width, int height)
    {
        wanted = new PictureOrder(file, width, height);
        return true;
    }

    /// <summary>
    /// The picture to take of this frame. Those of the command line go first: the game's own waits for the next frame.
    /// </summary>
    PictureOrder? ChoosePicture(int frame, bool isLast)
    {
        if (isLast && Options.Shot != null)
            return new PictureOrder(Options.Shot);
        if (Options.Shots != null && frame % Options.Every == 0)
            return new PictureOrder(Path.Combine(Options.Shots, $"{frame:D6}.png"));
        var order = wanted;
        wanted = null;
        return order;
    }

    /// <summary>Makes window and devices ready.</summary>
    protected abstract void Open();

    /// <summary>Reports what the player did to <see cref="Input"/> and answers the seconds since the last call.</summary>
    protected abstract float ReadInput();

    /// <summary>Draws the frame, and saves it when a picture is wanted.</summary>
    protected abstract void Show(PictureOrder? picture);

    protected abstract void Close();
}
