using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Morvane.Engine.Desktop;

/// <summary>The game's window: its size, its icon and the full-screen mode.</summary>
sealed unsafe class Window
{
    /// <summary>The state of the window, which is saved for the next run.</summary>
    enum WindowState { Window, FullScreen, Maximized }

    const string StateKey = "window";
    const int MinWidth = 640, MinHeight = 360, LowMonitorHeight = 800, MaxPendingScreenshots = 4;

    /// <summary>Leaves space for the title bar and the taskbar on a monitor of 720 pixels.</summary>
    const int LowMonitorWindowHeight = 648;

    /// <summary>Seconds between two checks whether the window is on another monitor.</summary>
    const float MonitorCheckSeconds = 1;

    /// <summary>Seconds for which the image may have another size than the window, before that is corrected.</summary>
    const float MaxMismatchSeconds = 0.5f;

    readonly List<Task> pendingScreenshots = [];
    readonly InputMethod inputMethod = new();
    readonly bool limitsFrameRate, savesState;
    int frameRateMonitor;                           // the one whose refresh rate limits the frame rate
    float nextMonitorCheck, lastMatchTime;
    Vector2 size, windowedSize, windowedPosition;
    Task<SKBitmap?>? icon = Task.Run(ReadIcon);

    /// <param name="isRealTime">Whether the game runs in real time. If not, the frame rate is not limited.</param>
    public Window(HostOptions options, bool isRealTime)
    {
        ThrowWithoutDisplay();
        (limitsFrameRate, savesState) = (isRealTime, isRealTime && options is { WindowSize: null, FullScreen: false });
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow | (isRealTime ? ConfigFlags.VSyncHint : 0));
        Raylib.InitWindow((int)options.Size.X, (int)options.Size.Y, "Morvane");
        NativeLog.OnWindowOpened();
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        if (options.WindowSize == null && isRealTime)
            FitToMonitor();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        // Shows a black window until the first frame is ready, instead of random memory.
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.EndDrawing();
        var savedState = savesState ? (WindowState)Preferences.GetInt(StateKey) : WindowState.Window;
        if (savedState == WindowState.Maximized)
            Raylib.MaximizeWindow();
        if (options.FullScreen || savedState == WindowState.FullScreen)
            SwitchFullScreen();                     // works only after the window has received its size
        if (isRealTime)
            LimitFrameRate();
    }

    static void ThrowWithoutDisplay()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is not (null or ""))
            return;
        throw new HostException(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null or ""
            ? "There is no display. Without one, --headless plays the game, and ./play draws it on a virtual screen."
            : "Morvane needs an X server, and this Wayland desktop runs none. Install Xwayland (on Debian and Ubuntu the package xwayland) and log in again.");
    }

    /// <summary>Size in pixels. While the window is minimised, this is its previous size.</summary>
    public Vector2 Size
    {
        get
        {
            if (!Raylib.IsWindowMinimized())
                size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            return size;
        }
    }

    /// <summary>
    /// Adapts the window to its monitor. On a large or high-resolution monitor, where 1280 x 720 is tiny, it takes three
    /// quarters of the height. On a low one it is smaller, so that its title bar and the taskbar fit on the screen, too.
    /// </summary>
    static void FitToMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        bool isLow = Raylib.GetMonitorHeight(monitor) < LowMonitorHeight;
        // Rounded down to a multiple of 90, so that the width at 16:9 is a whole number.
        int height = isLow ? LowMonitorWindowHeight : Raylib.GetMonitorHeight(monitor) * 3 / 4 / 90 * 90;
        int width = height * 16 / 9;
        // Keeps the initial size if the new one would be smaller, or too wide for an upright monitor.
        if (!isLow && (height <= Raylib.GetScreenHeight() || width > Raylib.GetMonitorWidth(monitor)))
            return;
        Raylib.SetWindowSize(width, height);
        CentreOn(monitor);
    }

    /// <summary>
    /// Limits the frame rate to slightly more than the monitor's refresh rate, for
    /// drivers that ignore vertical synchronisation.
    /// </summary>
    void LimitFrameRate()
    {
        frameRateMonitor = Raylib.GetCurrentMonitor();
        int rate = Raylib.GetMonitorRefreshRate(frameRateMonitor);
        Raylib.SetTargetFPS((rate > 0 ? rate : 60) * 21 / 20);
    }

    static SKBitmap? ReadIcon() => Resources.FindFile("Pictures/App", ".ico") is { } file
        ? SKBitmap.Decode(file, new SKImageInfo(64, 64, SKColorType.Rgba8888, SKAlphaType.Unpremul))
        : null;

    /// <summary>Sets the window's icon once it has been read in the background.</summary>
    void SetIcon()
    {
        if (icon is not { IsCompletedSuccessfully: true, Result: var bitmap })
            return;
        icon = null;
        using (bitmap)
            if (bitmap != null)
                Raylib.SetWindowIcon(new Image
                {
                    Data = (void*)bitmap.GetPixels(), Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                });
    }

    /// <summary>Called each frame. F11 and Alt+Enter switch between window and full screen.</summary>
    public void Update()
    {
        SetIcon();
        if (Input.WasPressed(Key.F11) || (Input.IsAltHeld && Input.WasPressed(Key.Enter)))
            SwitchFullScreen();
        AdoptWindowSize();
        if (savesState)
            SaveWindowState();
        inputMethod.SetEnabled(InputField.IsTyping);
        if (limitsFrameRate && Clock.RealTime >= nextMonitorCheck)
        {
            nextMonitorCheck = Clock.RealTime + MonitorCheckSeconds;
            if (Raylib.GetCurrentMonitor() != frameRateMonitor)
                LimitFrameRate();
        }
    }

    /// <summary>
    /// Saves the state of the window for the next run. This happens at once, because nothing else is saved on
    /// the start menu and in the first lessons.
    /// </summary>
    void SaveWindowState()
    {
        int state = (int)(IsFullScreen ? WindowState.FullScreen : Raylib.IsWindowMaximized() ? WindowState.Maximized : WindowState.Window);
        if (state == Preferences.GetInt(StateKey))
            return;
        Preferences.SetInt(StateKey, state);
        Preferences.Save();
    }

    public bool IsFullScreen
    {
        get => Raylib.IsWindowFullscreen() || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value != IsFullScreen)
                SwitchFullScreen();
        }
    }

    /// <summary>Does nothing in full screen, where another size would change the monitor's video mode.</summary>
    public void Resize(Vector2 pixels)
    {
        if (!IsFullScreen)
            Raylib.SetWindowSize((int)pixels.X, (int)pixels.Y);
    }

    void SwitchFullScreen()
    {
        if (OperatingSystem.IsWindows())
        {
            Raylib.ToggleBorderlessWindowed();
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);     // otherwise it stays in front of other windows
            return;
        }
        // Asks the window manager for full screen, because it may ignore a window that only grows and removes its frame.
        if (!Raylib.IsWindowFullscreen())
        {
            (windowedSize, windowedPosition) = (Size, Raylib.GetWindowPosition());
            int monitor = Raylib.GetCurrentMonitor();
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));     // so that the monitor keeps its video mode
            Raylib.ToggleFullscreen();
        }
        else
            LeaveFullScreen();
    }

    void LeaveFullScreen()
    {
        Raylib.ToggleFullscreen();
        Raylib.SetWindowSize((int)windowedSize.X, (int)windowedSize.Y);
        if (IsOnMonitor(windowedPosition + windowedSize / 2))
            Raylib.SetWindowPosition((int)windowedPosition.X, (int)windowedPosition.Y);     // full screen has moved it
        else
            CentreOn(0);                              // its monitor has been unplugged
    }

    /// <summary>
    /// Adopts what the window manager has decided. Some end full screen by themselves, or give the window another size than
    /// requested, and the image does not fit then.
    /// </summary>
    void AdoptWindowSize()
    {
        var actualSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (actualSize == Size || !OperatingSystem.IsLinux())
            lastMatchTime = Clock.RealTime;
        if (Clock.RealTime - lastMatchTime < MaxMismatchSeconds)
            return;
        lastMatchTime = Clock.RealTime;
        if (Raylib.IsWindowFullscreen())
            LeaveFullScreen();
        else
            Raylib.SetWindowSize((int)actualSize.X, (int)actualSize.Y);
    }

    static bool IsOnMonitor(Vector2 point)
    {
        for (int monitor = 0; monitor < Raylib.GetMonitorCount(); monitor++)
        {
            var offset = point - Raylib.GetMonitorPosition(monitor);
            if (offset.X >= 0 && offset.Y >= 0 && offset.X < Raylib.GetMonitorWidth(monitor) && offset.Y < Raylib.GetMonitorHeight(monitor))
                return true;
        }
        return false;
    }

    static void CentreOn(int monitor)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X + (Raylib.GetMonitorWidth(monitor) - Raylib.GetScreenWidth()) / 2,
            (int)corner.Y + (Raylib.GetMonitorHeight(monitor) - Raylib.GetScreenHeight()) / 2);
    }

    /// <summary>Saves this frame as a screenshot. The file is written in the background.</summary>
    public void SaveScreenshot(ScreenshotRequest request)
    {
        pendingScreenshots.RemoveAll(static task => task.IsCompleted);
        if (pendingScreenshots.Count >= MaxPendingScreenshots)
            Task.WaitAny([.. pendingScreenshots]);
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        pendingScreenshots.Add(Task.Run(() => WriteScreenshot(image, request)));
    }

    static void WriteScreenshot(Image image, ScreenshotRequest request)
    {
        var (file, width, height) = request;
        string? reason = null;
        if (width > 0)
            Raylib.ImageResize(ref image, width, height);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            if (!Raylib.ExportImage(image, file))
                reason = "is it a .png, and is there room?";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = error.Message;
        }
        Raylib.UnloadImage(image);
        if (reason != null)
            Log.ErrorOnce($"The picture {file} could not be written: {reason}");
    }

    public void Close()
    {
        Task.WaitAll(pendingScreenshots);
        Raylib.CloseWindow();
    }
}
