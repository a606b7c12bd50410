using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>Takes the flat pictures of the interface and puts them on their sheets.</summary>
sealed class Album(Sheets sheets)
{
    /// <summary>A photograph of the 3D art that has been taken before, such as "Dog" or "MP5".</summary>
    public SKImage Photo(string name) => sheets.Find(name) ?? throw new FileNotFoundException($"Photograph {name} first");

    /// <summary>Adds a picture in its own colours, painted at twice its size unless told otherwise.</summary>
    public void Add(string name, string sheet, float width, float height, Action<Painter> paint, float scale = 2, string tint = "own")
    {
        int across = (int)MathF.Round(width * scale), down = (int)MathF.Round(height * scale);
        var bitmap = new SKBitmap(new SKImageInfo(across, down, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        paint(new Painter(canvas));
        sheets.Set(new Sprite(name, sheet, bitmap, width, height, tint));
    }

    /// <summary>Adds a white icon; the game gives it the colour.</summary>
    public void AddGlyph(string name, string sheet, string glyph, float size = 48, string tint = "Bone", string? mark = null) =>
        Add(name, sheet, size, size, painter => Draw.Glyph(painter, glyph, SKRect.Create(size, size), SKColors.White, mark), tint: tint);

    /// <summary>A second name for the same picture.</summary>
    public void Alias(string name, string same) => sheets.Set(sheets[same] with { Name = name });
}
