using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Win32;
using Morvane.Engine.Desktop.Painting;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Runs the game in a window, with mouse, keyboard and sound.</summary>
public sealed class DesktopHost(HostOptions options) : Host(options)
{
    readonly FrameTimes frameTimes = new(options.Step == 0 ? new QualityWatch() : null);
    readonly List<IDisposable> signals = [];
    readonly ScreenSaver screenSaver = new();
    readonly ManualResetEventSlim hasClosed = new();
    Window? window;
    InputReader? input;
    SoundDevice? sound;
    ContentWatch? content;
    ScenePainter? scene;
    WidgetPainter? widgets;
    long frameBegan = Stopwatch.GetTimestamp(), pictureEnded;
    bool isAway, wasShown = true;

    DateTime lastLook = DateTime.UtcNow;
    static readonly TimeSpan longestFrame = TimeSpan.FromSeconds(10);

    TimeSpan pauseOfPictures;

    /// <summary>Between two pictures while the game loads, and how many times the last one's own time: its bar moves, and most of the time is left for the work.</summary>
    static readonly TimeSpan leastPause = TimeSpan.FromMilliseconds(30);
    const int WorkForPicture = 3;

    public override Vector2 ScreenSize => window?.Size ?? Options.Size;

    public override bool IsFullScreen
    {
        get => window?.IsFullScreen == true;
        set => window?.IsFullScreen = value;
    }

    public override void Resize(Vector2 pixels) => window?.Resize(pixels);

    /// <summary>Somebody sits before it. Scripted runs go on whatever has the focus, and make no sound.</summary>
    bool IsPlayed => Options.Step == 0;

    protected override void Open()
    {
        if (IsPlayed)
            Log.WriteTo(Path.Combine(Device.Folder, "log.txt"));
        ThrowIfIncomplete();
        NativeLog.Listen(Options.IsWatched);
        if (IsPlayed)
            StrongCard.Ask();
        ReadAhead?.Invoke();
        _ = Task.Run(static () => Fonts.For(Face.Body, ' '));         // opens all typefaces
        window = new Window(Options, IsPlayed);
        input = new InputReader(window);
        if (IsPlayed)
        {
            sound = new SoundDevice(Sounds.Mixer = new Mixer(SoundDevice.Decode));
            content = new ContentWatch();
        }
        Gl.Load();
        if (!Gl.HasCard)
            SoftwareRenderer.KeepMemory();
        Graphics.Suggested = Gl.HasCard ? Quality.High : Quality.Low;
        scene = new ScenePainter();
        widgets = new WidgetPainter(scene);
        // Whoever ends the process from outside gets a game that saves and leaves.
        foreach (var signal in (ReadOnlySpan<PosixSignal>)[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP])
            signals.Add(PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = true;
                Quit();
            }));
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded += EndWithSession;
        else if (OperatingSystem.IsLinux())
            X11Input.BeforeServerGoes(static () =>
            {
                GameLoop.TellQuit();
                Preferences.Release();
            });
    }

    /// <summary>The player logs off or shuts Windows down, which ends the process as soon as this returns. It is called on a thread of its own.</summary>
    void EndWithSession(object sender, SessionEndedEventArgs end)
    {
        Quit();
        hasClosed.Wait();
    }

    /// <summary>A click inside an archive unpacks the program alone; and what draws needs a Linux that is not too old.</summary>
    static void ThrowIfIncomplete()
    {
        try
        {
            NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
            if (Resources.IsThere)
                return;
        }
        catch (DllNotFoundException error)
        {
            if (error.Message.Contains("GLIBC_"))
                throw new HostException("Morvane needs a Linux with glibc 2.35 or newer, such as Debian 12 or Ubuntu 22.04.");
        }
        throw new HostException("""
            Morvane's other files are missing. If you opened it inside an archive,
            unpack the whole archive first, then start Morvane in the new folder.
            """);
    }

    protected override float ReadInput()
    {
        long began = frameBegan;
        frameBegan = Stopwatch.GetTimestamp();
        float passed = (float)Stopwatch.GetElapsedTime(began, frameBegan).TotalSeconds;
        // News of mouse and keyboard come with a picture; without one the last would be read again.
        if (!wasShown)
            return passed;
        if (Raylib.WindowShouldClose() && !AsksToStay())
            Quit();
        if (IsPlayed)
            FollowFocus();
        content?.Tell();
        window!.Update();
        input!.Read(isAway);
        return passed;
    }

    /// <summary>Whether no frame came for so long that the computer must have slept. Only the calendar knows: some stopwatches sleep as well.</summary>
    bool HasSlept()
    {
        var last = lastLook;
        lastLook = DateTime.UtcNow;
        return lastLook - last > longestFrame;
    }

    /// <summary>Whoever has just woken the computer is not at the game yet.</summary>
    void FollowFocus()
    {
        bool away = HasSlept() || !Raylib.IsWindowFocused();
        screenSaver.HoldOff(!away);
        if (away == isAway)
            return;
        isAway = Sounds.IsPaused = away;
        frameTimes.BeginAnew();
        if (away)
        {
            Touching.GiveUp();
            Input.ReleaseAll();
        }
        GameLoop.TellFocus(!away);
        GameLoop.TellPause(away);
    }

    /// <summary>A run that is there for its pictures draws no others: without a graphics card they take most of its time.</summary>
    bool IsSeen => IsPlayed || (Options.Shot == null && Options.Shots == null);

    protected override void Show(PictureOrder? picture)
    {
        if (picture == null && !IsSeen)
            return;
        wasShown = !IsHurried || !IsPlayed || picture != null || Stopwatch.GetElapsedTime(pictureEnded) >= pauseOfPictures;
        if (!wasShown)
            return;
        long pictureBegan = Stopwatch.GetTimestamp();
        Raylib.BeginDrawing();
        if (!Raylib.IsWindowMinimized())
            Paint(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (picture is { } order)
            window!.Save(order);
        Raylib.EndDrawing();
        pictureEnded = Stopwatch.GetTimestamp();
        pauseOfPictures = Stopwatch.GetElapsedTime(pictureBegan, pictureEnded) * WorkForPicture;
        if (pauseOfPictures < leastPause)
            pauseOfPictures = leastPause;
        if (IsHurried)
            frameTimes.BeginAnew();
        else
            frameTimes.Count();
    }

    /// <summary>A painter that fails is reported; the other one, the game and the next picture go on.</summary>
    void Paint(int width, int height)
    {
        try
        {
            scene!.Draw(width, height);
        }
        catch (Exception error)
        {
            Log.ErrorOnce($"The scene could not be drawn: {error}");
        }
        try
        {
            widgets!.Draw(width, height);
        }
        catch (Exception error)
        {
            Log.ErrorOnce($"The widgets could not be drawn: {error}");
        }
    }

    protected override void Close()
    {
        foreach (var signal in signals)
            signal.Dispose();
        content?.Dispose();
        screenSaver.HoldOff(false);
        sound?.Close();
        window?.Close();
        hasClosed.Set();
    }
}
