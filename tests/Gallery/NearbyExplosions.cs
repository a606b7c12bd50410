using System.Numerics;
using Morvane.Engine;
using SkiaSharp;

namespace Morvane.Gallery;

/// <summary>
/// An explosion leaves soot behind a zombie, then others go off in front of the camera. The camera of the hands does
/// not draw the place and must not draw the soot over the zombie. The image must not turn white, because such
/// flashes can be harmful (photosensitivity).
/// </summary>
public sealed class NearbyExplosions : Exhibit
{
    const int Clean = 3, Far = 4, Sooty = 50, Near = 53;

    static readonly Vector3 soot = new(0, 0, 9);

    Camera camera = null!;

    public override int Frames => Near + 6;

    protected override void Build()
    {
        camera = Battle.Open("hospital");
        Battle.Add(new Battle.Zombie("machinist", "Walk/Normal.Idle", 0, 3), camera.Transform.Position);
        var hands = new SceneObject("Hands camera", camera.Transform).AddComponent<Camera>();
        (hands.Depth, hands.Mask, hands.Background, hands.FieldOfView) = (1, 0, CameraBackground.Over, camera.FieldOfView);
    }

    protected override void OnFrame()
    {
        switch (Clock.Frame)
        {
            case Far:
                Blast(soot);
                Clock.Scale = 6;
                break;
            case Sooty:
                Clock.Scale = 1;
                break;
            case Near:
                Blast(new Vector3(-0.4f, 1.2f, 1));
                Blast(new Vector3(0.4f, 1.2f, 1.5f));
                break;
        }
        if (Clock.Frame is Clean or Sooty or > Near)
            Host.Current!.SaveScreenshot(GetScreenshotPath(Clock.Frame), 320, 180);
    }

    static void Blast(Vector3 position)
    {
        var effect = new SceneObject("Blast").AddComponent<Effect>();
        effect.Transform.Position = position;
        effect.Path = "Effects/FX Explosion MiniGrenades";
    }

    static string GetScreenshotPath(int frame) => Path.Combine(Device.Folder, $"{frame}.png");

    public override void Check()
    {
        var chest = camera.WorldToViewport(soot);
        using SKBitmap clean = SKBitmap.Decode(GetScreenshotPath(Clean)), sooty = SKBitmap.Decode(GetScreenshotPath(Sooty));
        int x = (int)(chest.X * clean.Width), y = (int)((1 - chest.Y) * clean.Height);
        Expect(Math.Abs(clean.GetPixel(x, y).Red - sooty.GetPixel(x, y).Red) < 40);
        for (int frame = Near + 1; frame < Frames; frame++)
        {
            using var blast = SKBitmap.Decode(GetScreenshotPath(frame));
            Expect(blast.Pixels.Count(IsWhite) < blast.Pixels.Length / 4);
        }
    }

    static bool IsWhite(SKColor pixel) => Math.Min(pixel.Red, Math.Min(pixel.Green, pixel.Blue)) > 204;
}
