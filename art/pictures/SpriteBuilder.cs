using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Draws the flat sprites of the interface, and adds them to their atlases.</summary>
sealed class SpriteBuilder(SpriteAtlases atlases)
{
    /// <summary>Returns an existing sprite, such as a photograph of a zombie or a gun.</summary>
    public SKImage GetImage(string name) => atlases.Find(name) ?? throw new FileNotFoundException($"Photograph {name} first");

    /// <summary>Draws a sprite and adds it to an atlas. The size is in interface units, the scale in pixels per unit.</summary>
    public void Add(string name, string atlas, float width, float height, Action<Painter> paint, float scale = 2, string tint = "own")
    {
        int pixelsWide = (int)MathF.Round(width * scale), pixelsHigh = (int)MathF.Round(height * scale);
        var bitmap = new SKBitmap(new SKImageInfo(pixelsWide, pixelsHigh, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        paint(new Painter(canvas));
        atlases.AddOrReplace(new Sprite(name, atlas, bitmap, width, height, tint));
    }

    /// <summary>Adds a white icon, which the game multiplies by the tint.</summary>
    public void AddGlyph(string name, string atlas, string glyph, float size = 48, string tint = "Bone", string? mark = null) =>
        Add(name, atlas, size, size, painter => Draw.Glyph(painter, glyph, SKRect.Create(size, size), SKColors.White, mark), tint: tint);

    /// <summary>Adds a second name for an existing sprite.</summary>
    public void Alias(string name, string existing) => atlases.AddOrReplace(atlases[existing] with { Name = name });
}
