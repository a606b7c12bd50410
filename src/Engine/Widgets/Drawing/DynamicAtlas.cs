using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// A texture atlas that is filled at run time with glyphs, icons and corners of panels. Everything in
/// one atlas can be drawn in a single call.
/// </summary>
sealed class DynamicAtlas : Texture
{
    public const int Side = 2048;

    /// <summary>Pixels between two images, so that they do not bleed into each other when scaled down.</summary>
    const int Gap = 1;

    readonly SKBitmap pixels = new(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
    readonly SKCanvas canvas;

    /// <summary>Rows of images, from top to bottom. The next image of a row starts at <c>Right</c>.</summary>
    readonly List<(int Top, int Height, int Right)> shelves = [];

    /// <summary>Rows of pixels that were painted since the last upload. Empty if the start is after the end.</summary>
    (int From, int To) changedRows = (Side, 0);

    public DynamicAtlas() : base(Side, Side)
    {
        canvas = new SKCanvas(pixels);
        // The bitmap is already empty, but the system provides its memory only on the first write. That should
        // not happen while the first windows open.
        pixels.Erase(SKColors.Transparent);
    }

    /// <summary>Increases when the atlas is cleared, which invalidates all its images.</summary>
    public int Generation { get; private set; }

    /// <summary>The frame in which an image of it was last drawn.</summary>
    public int LastUsedFrame { get; set; }

    /// <summary>Returns the rows that were painted since the last call. The end is exclusive.</summary>
    public (int From, int To) ConsumeChangedRows()
    {
        var rows = changedRows;
        changedRows = (Side, 0);
        return rows;
    }

    public nint GetRow(int y) => pixels.GetPixels() + y * pixels.RowBytes;

    public void Clear()
    {
        Generation++;
        shelves.Clear();
        pixels.Erase(SKColors.Transparent);
        changedRows = (0, Side);
    }

    /// <summary>
    /// Finds space on a shelf that is not much higher than needed, or starts a new
    /// shelf. Returns false if the atlas is full.
    /// </summary>
    public bool TryAllocate(int width, int height, out int x, out int y)
    {
        (width, height) = (width + Gap, height + Gap);
        int best = -1, bottom = 0;
        for (int i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            bottom = shelf.Top + shelf.Height;
            if (shelf.Right + width <= Side && height <= shelf.Height && shelf.Height <= height * 1.4f + 2
                && (best < 0 || shelf.Height < shelves[best].Height))
                best = i;
        }
        if (best < 0 && width <= Side && bottom + height <= Side)
        {
            best = shelves.Count;
            shelves.Add((bottom, height, 0));
        }
        (x, y) = best < 0 ? (0, 0) : (shelves[best].Right, shelves[best].Top);
        if (best >= 0)
            shelves[best] = shelves[best] with { Right = x + width };
        return best >= 0;
    }

    /// <summary>Draws into a part of the atlas, with the origin at its top left corner.</summary>
    public void Paint(int x, int y, int width, int height, Action<SKCanvas> paint)
    {
        canvas.Save();
        canvas.ClipRect(SKRect.Create(x, y, width, height));
        canvas.Translate(x, y);
        paint(canvas);
        canvas.Restore();
        changedRows = (Math.Min(changedRows.From, y), Math.Max(changedRows.To, y + height + Gap));
    }

    internal override SKBitmap Decode() => throw new NotSupportedException("A dynamic atlas has no file to decode.");
}
