using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// A large picture onto which small ones are painted while the game runs: glyphs, icons, the corners of panels. What lies on
/// one sheet is drawn in one go.
/// </summary>
sealed class Sheet : Picture
{
    public const int Side = 2048;

    /// <summary>Between two pictures, so that none bleeds into the next when it is drawn smaller.</summary>
    const int Gap = 1;

    readonly SKBitmap pixels = new(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
    readonly SKCanvas canvas;
    readonly List<(int Top, int Height, int Right)> shelves = [];
    (int From, int To) changed = (Side, 0);

    public Sheet() : base(Side, Side)
    {
        canvas = new SKCanvas(pixels);
        // It is empty already, but its memory comes only when something is written: better now than while the first windows open.
        pixels.Erase(SKColors.Transparent);
    }

    /// <summary>Rises when the sheet is wiped: whatever was on it before is gone.</summary>
    public int Era { get; private set; }

    /// <summary>The frame in which something on it was last drawn.</summary>
    public int LastUsed { get; set; }

    /// <summary>The rows that were painted since the last call, from the first to before the last.</summary>
    public (int From, int To) TakeChanged()
    {
        var rows = changed;
        changed = (Side, 0);
        return rows;
    }

    public nint Row(int y) => pixels.GetPixels() + y * pixels.RowBytes;

    public void Clear()
    {
        Era++;
        shelves.Clear();
        pixels.Erase(SKColors.Transparent);
        changed = (0, Side);
    }

    /// <summary>Finds room on a shelf that is hardly higher than needed, or puts up a new one.</summary>
    public bool TryTake(int width, int height, out int x, out int y)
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

    /// <summary>Paints into a part of it, whose upper left corner is the painter's 0, 0.</summary>
    public void Paint(int x, int y, int width, int height, Action<SKCanvas> paint)
    {
        canvas.Save();
        canvas.ClipRect(SKRect.Create(x, y, width, height));
        canvas.Translate(x, y);
        paint(canvas);
        canvas.Restore();
        changed = (Math.Min(changed.From, y), Math.Max(changed.To, y + height + Gap));
    }

    internal override SKBitmap Decode() => throw new NotSupportedException("Sheets are decoded row by row.");
}
