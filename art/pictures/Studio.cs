using Morvane.Engine;
using Morvane.Engine.Desktop;
using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// Something to photograph. <c>Set</c> builds the scene, and returns a method that aims the camera one frame later,
/// when all figures have taken their poses.
/// </summary>
sealed record Shot(string Name, Func<Transform, Action<Camera>> BuildScene)
{
    /// <summary>Whether to keep the background, as for a battle. Otherwise it becomes transparent.</summary>
    public bool HasBackground { get; init; }

    /// <summary>Whether it has neon tubes, which get a halo.</summary>
    public bool HasHalo { get; init; }
}

/// <summary>Takes photographs of models with the game's own renderer.</summary>
sealed class Studio(int width, int height)
{
    // Build the scene, aim the camera, and take one image on a black and one on a white background. The
    // transparency is computed from their difference.
    const int FramesPerShot = 4;

    sealed class Photographer : Component
    {
        public IReadOnlyList<Shot> Shots = [];
        int frame;
        Camera camera = null!;
        SceneObject? stage;
        Action<Camera> aim = _ => { };

        protected override void OnFrame()
        {
            var (shot, step) = Math.DivRem(frame++, FramesPerShot);
            if (shot >= Shots.Count)
                return;
            if (step == 0)
            {
                stage?.DestroyNow();
                stage = new SceneObject("Stage");
                camera = new SceneObject("Camera", stage.Transform) { Tag = Camera.MainTag }.AddComponent<Camera>();
                aim = Shots[shot].BuildScene(stage.Transform);
            }
            else if (step == 1)
                aim(camera);
            camera.BackgroundColor = step == 3 ? Color.White : Color.Black;
        }
    }

    public IEnumerable<(Shot Shot, SKBitmap Image)> Photograph(IReadOnlyList<Shot> shots)
    {
        string folder = Directory.CreateTempSubdirectory("morvane-").FullName;
        var options = new HostOptions
        {
            WindowSize = (width, height), Frames = shots.Count * FramesPerShot, FrameSeconds = 1 / 60f, Seed = 1,
            ScreenshotFolder = folder, ScreenshotInterval = 1, Profile = folder,
            // Only the high quality has bloom. That of a white background would make the figure in front of it translucent.
            Quality = shots.All(shot => shot.HasBackground) ? Quality.High : Quality.Medium,
        };
        new DesktopHost(options).Run(() => new SceneObject("Photographer").AddComponent<Photographer>().Shots = shots);
        foreach (var (number, shot) in shots.Index())
        {
            SKBitmap ReadFrame(int step) => SKBitmap.Decode(Path.Combine(folder, $"{number * FramesPerShot + step:D6}.png"));
            yield return (shot, shot.HasBackground ? ReadFrame(3) : ComputeTransparency(ReadFrame(3), ReadFrame(4)));
        }
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Computes the transparency from images on a black and on a white background. The colours come from the black one.
    /// </summary>
    static SKBitmap ComputeTransparency(SKBitmap black, SKBitmap white)
    {
        var result = new SKBitmap(new SKImageInfo(black.Width, black.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (int y = 0; y < black.Height; y++)
            for (int x = 0; x < black.Width; x++)
            {
                var (dark, light) = (black.GetPixel(x, y), white.GetPixel(x, y));
                int alpha = 255 - Math.Clamp((light.Red - dark.Red + light.Green - dark.Green + light.Blue - dark.Blue) / 3, 0, 255);
                byte Unpremultiply(byte colour) => (byte)(alpha == 0 ? 0 : Math.Min(255, colour * 255 / alpha));
                result.SetPixel(x, y, new SKColor(Unpremultiply(dark.Red), Unpremultiply(dark.Green), Unpremultiply(dark.Blue), (byte)alpha));
            }
        return result;
    }
}
