using System.Globalization;
using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// Reads all sprites of the interface from the atlases in content/Pictures, and writes them back. Only atlases with changed
/// sprites are written. The colours in the files are premultiplied by alpha.
/// </summary>
sealed class SpriteAtlases
{
    const int MaxSide = 2048, Gap = 2;

    readonly record struct Location(string Atlas, SKRectI Area);

    sealed class Page
    {
        public readonly List<(SKBitmap Bitmap, SKRectI Area)> Images = [];
        int top = Gap, height, next = Gap;

        /// <summary>
        /// Places an image on the current shelf, or on a new one below it. Returns false if there is no space left.
        /// </summary>
        public bool TryAdd(SKBitmap bitmap)
        {
            if (next + bitmap.Width + Gap > MaxSide)
                (top, height, next) = (top + height + Gap, 0, Gap);
            if (top + bitmap.Height + Gap > MaxSide || bitmap.Width + 2 * Gap > MaxSide)
                return false;
            Images.Add((bitmap, SKRectI.Create(next, top, bitmap.Width, bitmap.Height)));
            next += bitmap.Width + Gap;
            height = Math.Max(height, bitmap.Height);
            return true;
        }
    }

    readonly string folder;
    readonly List<Sprite> sprites = [];
    readonly Dictionary<SKBitmap, Location> locations = [];
    readonly HashSet<string> changed = [];

    public SpriteAtlases(string folder)
    {
        this.folder = folder;
        var atlases = new Dictionary<string, SKBitmap>();
        var bitmaps = new Dictionary<Location, SKBitmap>();
        foreach (string line in File.ReadLines(Path.Combine(folder, "atlas.tsv")).Skip(1))
        {
            string[] cells = line.Split('\t');
            int[] area = [.. cells[2..6].Select(int.Parse)];
            var place = new Location(cells[1], SKRectI.Create(area[0], area[1], area[2], area[3]));
            if (!atlases.TryGetValue(place.Atlas, out var atlas))
                atlases[place.Atlas] = atlas = Read(Path.Combine(folder, place.Atlas));
            if (!bitmaps.TryGetValue(place, out var bitmap))
            {
                bitmaps[place] = bitmap = new SKBitmap(atlas.Info.WithSize(place.Area.Width, place.Area.Height));
                for (int y = 0; y < bitmap.Height; y++)
                    Row(atlas, place.Area.Left, place.Area.Top + y, bitmap.Width).CopyTo(Row(bitmap, 0, y, bitmap.Width));
                locations[bitmap] = place;
            }
            sprites.Add(new Sprite(cells[0], GetAtlasName(cells[1]), bitmap,
                float.Parse(cells[6], CultureInfo.InvariantCulture), float.Parse(cells[7], CultureInfo.InvariantCulture), cells[8]));
        }
    }

    public Sprite this[string name] => sprites.First(sprite => sprite.Name == name);

    public SKImage? Find(string name) => sprites.Find(sprite => sprite.Name == name) is { } found ? SKImage.FromBitmap(found.Bitmap) : null;

    /// <summary>Adds a sprite, or replaces the one with the same name.</summary>
    public void AddOrReplace(Sprite sprite)
    {
        int index = sprites.FindIndex(other => other.Name == sprite.Name);
        if (index < 0)
            sprites.Add(sprite);
        else
        {
            var old = sprites[index];
            if (old with { Bitmap = sprite.Bitmap } == sprite && IsSame(old.Bitmap, sprite.Bitmap))
                return;
            sprites[index] = sprite;
            changed.Add(old.Sheet);
        }
        changed.Add(sprite.Sheet);
    }

    public void Save()
    {
        foreach (string atlas in changed)
            Pack(atlas);
        File.WriteAllLines(Path.Combine(folder, "atlas.tsv"),
            sprites.Select(Row).Prepend("name\tatlas\tx\ty\twidth\theight\tunitsWide\tunitsHigh\ttint"));
        Console.WriteLine(changed.Count == 0 ? "All as it was" : $"New: {string.Join(", ", changed)}");
    }

    string Row(Sprite sprite)
    {
        var (atlas, area) = locations[sprite.Bitmap];
        object[] cells =
        [
            sprite.Name, atlas, area.Left, area.Top, area.Width, area.Height,
            MathF.Round(sprite.Width, 1), MathF.Round(sprite.Height, 1), sprite.Tint
        ];
        return string.Join('\t', cells.Select(cell => Convert.ToString(cell, CultureInfo.InvariantCulture)));
    }

    void Pack(string atlas)
    {
        var pages = new List<Page>();
        foreach (var bitmap in sprites.Where(sprite => sprite.Sheet == atlas).Select(sprite => sprite.Bitmap).Distinct()
            .OrderByDescending(bitmap => bitmap.Height).ThenByDescending(bitmap => bitmap.Width))
            if (pages.Count == 0 || !pages[^1].TryAdd(bitmap))
            {
                pages.Add(new Page());
                if (!pages[^1].TryAdd(bitmap))
                    throw new InvalidDataException($"A picture of {atlas} is larger than an atlas");
            }
        foreach (string old in Directory.GetFiles(folder, atlas + "*.png").Where(file => GetAtlasName(file) == atlas))
            File.Delete(old);
        foreach (var (number, page) in pages.Index())
        {
            string name = pages.Count == 1 ? $"{atlas}.png" : $"{atlas}{number + 1}.png";
            Write(page, Path.Combine(folder, name));
            foreach (var (bitmap, area) in page.Images)
                locations[bitmap] = new Location(name, area);
        }
    }

    /// <summary>Returns the name of an atlas without the number of its file, such as "guns" for guns2.png.</summary>
    static string GetAtlasName(string file) => Path.GetFileNameWithoutExtension(file).TrimEnd('1', '2', '3', '4');

    static void Write(Page page, string path)
    {
        int width = page.Images.Max(source => source.Area.Right) + Gap, height = page.Images.Max(source => source.Area.Bottom) + Gap;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        foreach (var (source, area) in page.Images)
            for (int y = 0; y < area.Height; y++)
                Row(source, 0, y, area.Width).CopyTo(Row(bitmap, area.Left, area.Top + y, area.Width));
        // Declared as not premultiplied, so that the encoder writes the premultiplied colours unchanged.
        using var raw = new SKPixmap(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul), bitmap.GetPixels(), bitmap.RowBytes);
        // With these filters the files can be read twice as fast, and are no larger.
        var options = new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub | SKPngEncoderFilterFlags.Up, 9);
        using var data = raw.Encode(options) ?? throw new IOException($"Cannot encode {path}");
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
