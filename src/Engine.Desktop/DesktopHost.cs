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
    readonly FrameTimes frameTimes = new(options.FrameSeconds == 0 ? new AdaptiveQuality() : null);
    readonly List<IDisposable> signals = [];
    readonly ScreenSaver screenSaver = new();
    readonly ManualResetEventSlim closedEvent = new();
    Window? window;
    InputReader? input;
    SoundDevice? sound;
    ContentWatch? content;
    ScenePainter? scene;
    WidgetPainter? widgets;
    long frameStart = Stopwatch.GetTimestamp(), drawEnd;
    bool isUnfocused, wasDrawn = true;

    DateTime lastSuspendCheck = DateTime.UtcNow;

    /// <summary>Time between two frames from which the computer must have been asleep.</summary>
    static readonly TimeSpan suspendThreshold = TimeSpan.FromSeconds(10);

    /// <summary>Pause before the next drawn frame while the game loads, computed from the two values below.</summary>
    TimeSpan drawPause;

    /// <summary>
    /// Minimum pause between two drawn frames while the game loads. The loading bar keeps moving, but most of the time is left
    /// for loading.
    /// </summary>
    static readonly TimeSpan minDrawPause = TimeSpan.FromMilliseconds(30);

    /// <summary>The same pause as a multiple of the time that the last frame took to draw. The longer pause is used.</summary>
    const int DrawPauseFactor = 3;

    public override Vector2 ScreenSize => window?.Size ?? Options.Size;

    public override bool IsFullScreen
    {
        get => window?.IsFullScreen == true;
        set => window?.IsFullScreen = value;
    }

    public override void Resize(Vector2 pixels) => window?.Resize(pixels);

    /// <summary>
    /// Whether the game runs in real time. Runs with a fixed frame length are scripted: they
    /// ignore the window's focus, and make no sound.
    /// </summary>
    bool IsRealTime => Options.FrameSeconds == 0;

    protected override void Open()
    {
        if (IsRealTime)
            Log.WriteTo(Path.Combine(Device.Folder, "log.txt"));
        ThrowIfIncomplete();
        NativeLog.Listen(Options.IsInteractive);
        if (IsRealTime)
            DiscreteGpu.Request();
        ReadAhead?.Invoke();
        _ = Task.Run(static () => Fonts.FindTypeface(Face.Body, ' '));         // loads all typefaces in the background
        window = new Window(Options, IsRealTime);
        input = new InputReader(window);
        if (IsRealTime)
        {
            sound = new SoundDevice(Sounds.Mixer = new Mixer(SoundDevice.Decode));
            content = new ContentWatch();
        }
        Gl.Load();
        if (!Gl.HasGpu)
            SoftwareRenderer.KeepMemory();
        Graphics.Suggested = Gl.HasGpu ? Quality.High : Quality.Low;
        scene = new ScenePainter();
        widgets = new WidgetPainter(scene);
        // If the process is terminated from outside, the game still saves and quits normally.
        foreach (var signal in (ReadOnlySpan<PosixSignal>)[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP])
            signals.Add(PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = true;
                Quit();
            }));
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded += EndWithSession;
        else if (OperatingSystem.IsLinux())
            X11Input.SetDisconnectHandler(static () =>
            {
                // The process ends right after this, so the game must save here.
                GameLoop.NotifyQuit();
                Preferences.Release();
            });
    }

    /// <summary>
    /// Called on a separate thread when the player logs off or shuts Windows down. Windows ends the process as soon as this
    /// returns, so it waits until the game has closed.
    /// </summary>
    void EndWithSession(object sender, SessionEndedEventArgs end)
    {
        Quit();
        closedEvent.Wait();
    }

    /// <summary>
    /// Throws if files are missing, as when the program was started from inside an archive, or if the Linux system is
    /// too old for the native graphics library.
    /// </summary>
    static void ThrowIfIncomplete()
    {
        try
        {
            NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
            if (Resources.HasContentFolder)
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
        long lastStart = frameStart;
        frameStart = Stopwatch.GetTimestamp();
        float elapsed = (float)Stopwatch.GetElapsedTime(lastStart, frameStart).TotalSeconds;
        // Mouse and keyboard events are only updated when a frame is drawn. Without one,
        // the last events would be read again.
        if (!wasDrawn)
            return elapsed;
        if (Raylib.WindowShouldClose() && !ShouldCancelClose())
            Quit();
        if (IsRealTime)
            UpdateFocus();
        content?.ReloadChangedFiles();
        window!.Update();
        input!.Read(isUnfocused);
        return elapsed;
    }

    /// <summary>
    /// Whether the last frame was so long ago that the computer must have been asleep. Only the date tells,
    /// because some stopwatches stop during sleep.
    /// </summary>
    bool WasSuspended()
    {
        var last = lastSuspendCheck;
        lastSuspendCheck = DateTime.UtcNow;
        return lastSuspendCheck - last > suspendThreshold;
    }

    /// <summary>
    /// Pauses the game while its window does not have the focus. Waking from sleep counts as a short loss of focus, because
    /// the player may not be back at the game yet.
    /// </summary>
    void UpdateFocus()
    {
        bool hasLostFocus = WasSuspended() || !Raylib.IsWindowFocused();
        screenSaver.SetInhibited(!hasLostFocus);
        if (hasLostFocus == isUnfocused)
            return;
        isUnfocused = Sounds.IsPaused = hasLostFocus;
        frameTimes.Restart();
        if (hasLostFocus)
        {
            PointerEvents.CancelClick();
            Input.ReleaseAll();
        }
        GameLoop.NotifyFocus(!hasLostFocus);
        GameLoop.NotifyPause(hasLostFocus);
    }

    /// <summary>
    /// Whether frames are drawn that are not saved. Runs that only take screenshots skip them, because without a
    /// graphics card drawing takes most of the time.
    /// </summary>
    bool DrawsUnsavedFrames => IsRealTime || (Options.ScreenshotFile == null && Options.ScreenshotFolder == null);

    protected override void Show(ScreenshotRequest? screenshot)
    {
        if (screenshot == null && !DrawsUnsavedFrames)
            return;
        // While the game loads, only some frames are drawn.
        wasDrawn = !IsFrameRateUncapped || !IsRealTime || screenshot != null || Stopwatch.GetElapsedTime(drawEnd) >= drawPause;
        if (!wasDrawn)
            return;
        long drawStart = Stopwatch.GetTimestamp();
        Raylib.BeginDrawing();
        if (!Raylib.IsWindowMinimized())
            Paint(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (screenshot is { } request)
            window!.SaveScreenshot(request);
        Raylib.EndDrawing();
        drawEnd = Stopwatch.GetTimestamp();
        drawPause = Stopwatch.GetElapsedTime(drawStart, drawEnd) * DrawPauseFactor;
        if (drawPause < minDrawPause)
            drawPause = minDrawPause;
        if (IsFrameRateUncapped)
            frameTimes.Restart();
        else
            frameTimes.AddFrame();
    }

    /// <summary>
    /// Draws the scene, then the interface. If one of them fails, the error is logged, and the other
    /// one, the game and the next frame continue.
    /// </summary>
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
        screenSaver.SetInhibited(false);
        sound?.Close();
        window?.Close();
        closedEvent.Set();
    }
}
