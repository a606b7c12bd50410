using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// The sprites that the game draws over the world map: outlines of landmarks, and drifting smoke. The scripts in
/// city/ draw them with two pixels per unit.
/// </summary>
static class MapSprites
{
    public static void Import(SpriteAtlases atlases, string folder)
    {
        foreach (string file in Directory.GetFiles(folder, "*.png").Order(StringComparer.Ordinal))
        {
            using var drawn = SKBitmap.Decode(file);
            var bitmap = drawn.Copy(SKColorType.Rgba8888);
            atlases.AddOrReplace(new Sprite(Path.GetFileNameWithoutExtension(file), "map", bitmap, bitmap.Width / 2f, bitmap.Height / 2f, "own"));
        }
    }
}
