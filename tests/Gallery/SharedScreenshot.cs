using Morvane.Engine;
using QProject;
using SkiaSharp;

namespace Morvane.Gallery;

/// <summary>
/// A battle place behind the prompt to touch the screen, and a small screenshot of both in the folder of the player's saves.
/// </summary>
public sealed class SharedScreenshot : Exhibit
{
    const int ScreenshotFrame = 40;

    protected override void Build()
    {
        Battle.Open("bridge");
        Resources.Template("Prefab/UI/Parts/TouchPrompt")!.Create(AddScreen());
    }

    protected override void OnFrame()
    {
        if (Clock.Frame == 5)
            QTouchAction.instance.Show("Touch the screen to go on", () => { });
        if (Clock.Frame == ScreenshotFrame)
            StartRoutine(QUtil.ShareScreenshotByNativeApp(0));
    }

    public override void Check()
    {
        string[] pictures = Directory.GetFiles(Device.Folder, "*.png");
        Expect(pictures.Length == 1 && SKBitmap.DecodeBounds(pictures[0]) is { Width: 480, Height: 270 });
    }
}
