using Morvane.Engine;
using Morvane.Engine.Desktop;
using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// Something to photograph. <c>Set</c> builds the scene, and returns a method that aims the camera one frame later,
/// when all figures have taken their poses.
/// </summary>
sealed record Shot(string Name, Func<Transform, Action<Camera>> Set)
{
    /// <summary>Whether to keep the background, as for a battle. Otherwise it becomes transparent.</summary>
    public bool HasGround { get; init; }

    /// <summary>Whether it has neon tubes, which get a halo.</summary>
    public bool Shines { get; init; }
}

/// <summary>Takes photographs of models with the game's own renderer.</summary>
sealed class Studio(int width, int height)
{
    // Build the scene, aim the camera, and take one image on a black and one on a white background. The
    // transparency is computed from their difference.
    const int FramesAShot = 4;

    sealed class Photographer : Component
    {
        public IReadOnlyList<Shot> Shots = [];
        int frame;
        Camera camera = null!;
        SceneObject? stage;
        Action<Camera> aim = _ => { };

        protected override void OnFrame()
        {
            var (shot, step) = Math.DivRem(frame++, FramesAShot);
            if (shot >= Shots.Count)
                return;
            if (step == 0)
            {
                stage?.DestroyNow();
                stage = new SceneObject("Stage");
                camera = new SceneObject("Camera", stage.Transform) { Tag = Camera.MainTag }.AddComponent<Camera>();
                aim = Shots[shot].Set(stage.Transform);
            }
            else if (step == 1)
                aim(camera);
            camera.BackgroundColor = step == 3 ? Color.White : Color.Black;
        }
    }

    public IEnumerable<(Shot Shot, SKBitmap Picture)> Take(IReadOnlyList<Shot> shots)
    {
        string folder = Directory.CreateTempSubdirectory("morvane-").FullName;
        var options = new HostOptions
        {
            Window = (width, height), Frames = shots.Count * FramesAShot, Step = 1 / 60f, Seed = 1,
            Shots = folder, Every = 1, Quality = Quality.High, Profile = folder,
        };
        new DesktopHost(options).Run(() => new SceneObject("Photographer").AddComponent<Photographer>().Shots = shots);
        foreach (var (number, shot) in shots.Index())
        {
            SKBitmap At(int step) => SKBitmap.Decode(Path.Combine(folder, $"{number * FramesAShot + step:D6}.png"));
            yield return (shot, shot.HasGround ? At(3) : CutOut(At(3), At(4)));
        }
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Computes the transparency from images on a black and on a white background. The colours come from the black one.
    /// </summary>
    static SKBitmap CutOut(SKBitmap black, SKBitmap white)
    {
        var result = new SKBitmap(new SKImageInfo(black.Width, black.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (int y = 0; y < black.Height; y++)
            for (int x = 0; x < black.Width; x++)
            {
                var (dark, light) = (black.GetPixel(x, y), white.GetPixel(x, y));
                int cover = 255 - Math.Clamp((light.Red - dark.Red + light.Green - dark.Green + light.Blue - dark.Blue) / 3, 0, 255);
                byte Share(byte colour) => (byte)(cover == 0 ? 0 : Math.Min(255, colour * 255 / cover));
                result.SetPixel(x, y, new SKColor(Share(dark.Red), Share(dark.Green), Share(dark.Blue), (byte)cover));
            }
        return result;
    }
}
