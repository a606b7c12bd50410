using System.Globalization;
using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// All sprites of the interface, from the atlases in content/Pictures and back into them. Sheets whose sprites are as they were
/// are not written again. The files hold colours that are multiplied with their alpha.
/// </summary>
sealed class Sheets
{
    const int Largest = 2048, Gap = 2;

    readonly record struct Place(string Atlas, SKRectI Area);

    sealed class Page
    {
        public readonly List<(SKBitmap Bitmap, SKRectI Area)> Pictures = [];
        int top = Gap, height, next = Gap;

        /// <summary>Places a picture on the current shelf or opens the next one.</summary>
        public bool TryAdd(SKBitmap bitmap)
        {
            if (next + bitmap.Width + Gap > Largest)
                (top, height, next) = (top + height + Gap, 0, Gap);
            if (top + bitmap.Height + Gap > Largest || bitmap.Width + 2 * Gap > Largest)
                return false;
            Pictures.Add((bitmap, SKRectI.Create(next, top, bitmap.Width, bitmap.Height)));
            next += bitmap.Width + Gap;
            height = Math.Max(height, bitmap.Height);
            return true;
        }
    }

    readonly string folder;
    readonly List<Sprite> sprites = [];
    readonly Dictionary<SKBitmap, Place> places = [];
    readonly HashSet<string> changed = [];

    public Sheets(string folder)
    {
        this.folder = folder;
        var atlases = new Dictionary<string, SKBitmap>();
        var cut = new Dictionary<Place, SKBitmap>();
        foreach (string line in File.ReadLines(Path.Combine(folder, "atlas.tsv")).Skip(1))
        {
            string[] cells = line.Split('\t');
            int[] at = [.. cells[2..6].Select(int.Parse)];
            var place = new Place(cells[1], SKRectI.Create(at[0], at[1], at[2], at[3]));
            if (!atlases.TryGetValue(place.Atlas, out var atlas))
                atlases[place.Atlas] = atlas = Read(Path.Combine(folder, place.Atlas));
            if (!cut.TryGetValue(place, out var bitmap))
            {
                cut[place] = bitmap = new SKBitmap(atlas.Info.WithSize(place.Area.Width, place.Area.Height));
                for (int y = 0; y < bitmap.Height; y++)
                    Row(atlas, place.Area.Left, place.Area.Top + y, bitmap.Width).CopyTo(Row(bitmap, 0, y, bitmap.Width));
                places[bitmap] = place;
            }
            sprites.Add(new Sprite(cells[0], SheetOf(cells[1]), bitmap,
                float.Parse(cells[6], CultureInfo.InvariantCulture), float.Parse(cells[7], CultureInfo.InvariantCulture), cells[8]));
        }
    }

    public Sprite this[string name] => sprites.First(sprite => sprite.Name == name);

    public SKImage? Find(string name) => sprites.Find(sprite => sprite.Name == name) is { } found ? SKImage.FromBitmap(found.Bitmap) : null;

    /// <summary>Adds a sprite, or takes it in place of the one that has its name.</summary>
    public void Set(Sprite sprite)
    {
        int known = sprites.FindIndex(other => other.Name == sprite.Name);
        if (known < 0)
            sprites.Add(sprite);
        else if (sprites[known] is var old && old with { Bitmap = sprite.Bitmap } == sprite && IsSame(old.Bitmap, sprite.Bitmap))
            return;
        else
            sprites[known] = sprite;
        changed.Add(sprite.Sheet);
    }

    public void Save()
    {
        foreach (string sheet in changed)
            Pack(sheet);
        File.WriteAllLines(Path.Combine(folder, "atlas.tsv"),
            sprites.Select(Row).Prepend("name\tatlas\tx\ty\twidth\theight\tunitsWide\tunitsHigh\ttint"));
        Console.WriteLine(changed.Count == 0 ? "All as it was" : $"New: {string.Join(", ", changed)}");
    }

    string Row(Sprite sprite)
    {
        var (atlas, area) = places[sprite.Bitmap];
        object[] cells = [sprite.Name, atlas, area.Left, area.Top, area.Width, area.Height, MathF.Round(sprite.Width, 1), MathF.Round(sprite.Height, 1), sprite.Tint];
        return string.Join('\t', cells.Select(cell => Convert.ToString(cell, CultureInfo.InvariantCulture)));
    }

    void Pack(string sheet)
    {
        var pages = new List<Page> { new() };
        foreach (var bitmap in sprites.Where(sprite => sprite.Sheet == sheet).Select(sprite => sprite.Bitmap).Distinct()
            .OrderByDescending(bitmap => bitmap.Height).ThenByDescending(bitmap => bitmap.Width))
            if (!pages[^1].TryAdd(bitmap))
            {
                pages.Add(new Page());
                if (!pages[^1].TryAdd(bitmap))
                    throw new InvalidDataException($"A picture of {sheet} is larger than an atlas");
            }
        foreach (string old in Directory.GetFiles(folder, sheet + "*.png").Where(file => SheetOf(file) == sheet))
            File.Delete(old);
        foreach (var (number, page) in pages.Index())
        {
            string name = pages.Count == 1 ? $"{sheet}.png" : $"{sheet}{number + 1}.png";
            Write(page, Path.Combine(folder, name));
            foreach (var (bitmap, area) in page.Pictures)
                places[bitmap] = new Place(name, area);
        }
    }

    /// <summary>"guns" of guns2.png.</summary>
    static string SheetOf(string file) => Path.GetFileNameWithoutExtension(file).TrimEnd('1', '2', '3', '4');

    static void Write(Page page, string path)
    {
        int width = page.Pictures.Max(picture => picture.Area.Right) + Gap, height = page.Pictures.Max(picture => picture.Area.Bottom) + Gap;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        foreach (var (picture, area) in page.Pictures)
            for (int y = 0; y < area.Height; y++)
                Row(picture, 0, y, area.Width).CopyTo(Row(bitmap, area.Left, area.Top + y, area.Width));
        // Said to be plain, the multiplied colours are written as they are.
        using var raw = new SKPixmap(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul), bitmap.GetPixels(), bitmap.RowBytes);
        using var data = raw.Encode(SKEncodedImageFormat.Png, 100) ?? throw new IOException($"Cannot encode {path}");
        File.WriteAllBytes(path, data.ToArray());
    }

    static SKBitmap Read(string path)
    {
        using var codec = SKCodec.Create(path) ?? throw new InvalidDataException($"{path} cannot be read");
        var bitmap = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        codec.GetPixels(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul), bitmap.GetPixels());
        return bitmap;
    }

    static unsafe Span<uint> Row(SKBitmap bitmap, int x, int y, int width) => new((uint*)(bitmap.GetPixels() + y * bitmap.RowBytes) + x, width);

    static bool IsSame(SKBitmap one, SKBitmap other)
    {
        if (one.Width != other.Width || one.Height != other.Height)
            return false;
        for (int y = 0; y < one.Height; y++)
            if (!Row(one, 0, y, one.Width).SequenceEqual(Row(other, 0, y, one.Width)))
                return false;
        return true;
    }
}
