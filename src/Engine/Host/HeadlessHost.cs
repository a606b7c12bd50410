using System.Numerics;

namespace Morvane.Engine;

/// <summary>Runs the game without window and sound, as fast as the processor allows.</summary>
public sealed class HeadlessHost(HostOptions options)
    : Host(options.FrameSeconds > 0 ? options : options with { FrameSeconds = 1 / 60f })
{
    Vector2 size = options.Size;

    public override Vector2 ScreenSize => size;

    /// <summary>Simulates a player who resizes the window.</summary>
    public override void Resize(Vector2 pixels) => size = pixels;

    protected override void Open()
    {
        if (Options.ScreenshotFile != null || Options.ScreenshotFolder != null)
            Log.Warning("Pictures need a window or a virtual screen: none are saved in a headless run.");
    }

    protected override float ReadInput() => Options.FrameSeconds;

    public override bool SaveScreenshot(string file, int width, int height) => false;

    protected override void Show(ScreenshotRequest? screenshot) { }

    protected override void Close() { }
}
