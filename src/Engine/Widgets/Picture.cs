using SkiaSharp;

namespace Morvane.Engine;

/// <summary>An image that widgets show: from a file, from the web or made by code. Its size is known without a window.</summary>
public class Picture
{
    /// <summary>Pixels a side: a few kilobytes from the web may claim to be gigabytes of picture.</summary>
    const int Largest = 4096;

    static readonly PerRun<List<Picture>> released = new(() => []);
    static readonly PerRun<List<Picture>> prepared = new(() => []);

    readonly Func<SKData>? content;
    readonly SKAlphaType alpha;

    /// <summary>Pixels.</summary>
    public int Width { get; }

    /// <summary>Pixels.</summary>
    public int Height { get; }

    Task<SKBitmap[]>? pixels;
    bool isOnCard;

    private protected Picture(int width, int height) => (Width, Height) = (width, height);

    Picture(Func<SKData> content, SKImageInfo info, bool isPremultiplied) : this(info.Width, info.Height) =>
        (this.content, alpha) = (content, isPremultiplied ? SKAlphaType.Unpremul : SKAlphaType.Premul);

    /// <summary>Reads PNG, JPEG or WebP.</summary>
    /// <exception cref="InvalidDataException">It is none of these, damaged or too large.</exception>
    public static Picture FromBytes(byte[] content) => From(() => SKData.CreateCopy(content), isPremultiplied: false);

    /// <summary>Reads how large the picture in a file is; the rest waits until it is shown.</summary>
    /// <param name="isPremultiplied">The file holds colours that are multiplied with their alpha already.</param>
    /// <exception cref="InvalidDataException">It is no PNG, JPEG or WebP, damaged or too large.</exception>
    internal static Picture FromFile(string file, bool isPremultiplied) =>
        From(() => SKData.Create(file) ?? throw new FileNotFoundException("there is no such file"), isPremultiplied);

    static Picture From(Func<SKData> content, bool isPremultiplied)
    {
        using var data = content();
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("it is no PNG, JPEG or WebP picture");
        if (Math.Max(codec.Info.Width, codec.Info.Height) > Largest)
            throw new InvalidDataException($"it has {codec.Info.Width} × {codec.Info.Height} pixels, but at most {Largest} per side are supported");
        return new Picture(content, codec.Info, isPremultiplied);
    }

    /// <summary>
    /// Begins to read its pixels, and has them brought to the graphics card as soon as they are there: it shows at once when it
    /// is first wanted.
    /// </summary>
    public void Prepare()
    {
        // What cameras draw and what code paints has no content to read.
        if (!Preload.HasPainter || isOnCard || content == null || pixels != null)
            return;
        _ = Pixels;
        prepared.Value.Add(this);
    }

    /// <summary>Takes it off the graphics card. It comes back when it is shown again.</summary>
    public void Release()
    {
        if (isOnCard)
            released.Value.Add(this);
        isOnCard = false;
    }

    /// <summary>For the painter: what is to come to the graphics card before it is shown.</summary>
    internal static List<Picture> Prepared => prepared.Value;

    /// <summary>For the painter: what is to leave the graphics card.</summary>
    internal static List<Picture> Released => released.Value;

    /// <summary>
    /// Its pixels and their smaller copies, as soon as a thread of their own has made them: in the pool they would wait behind
    /// hundreds of a battle place's surfaces, and the loading screen would stay dark.
    /// </summary>
    internal Task<SKBitmap[]> Pixels => pixels ??=
        Task.Factory.StartNew(() => WithSmaller(Decode()), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>Hands them to the graphics card, the largest first; the caller disposes of them.</summary>
    internal SKBitmap[] TakePixels()
    {
        prepared.Value.Remove(this);                // or it would be read once more, for nobody
        var taken = Pixels.GetAwaiter().GetResult();
        (pixels, isOnCard) = (null, true);
        return taken;
    }

    /// <summary>Down to a single pixel, each half as wide and high as the one before.</summary>
    static SKBitmap[] WithSmaller(SKBitmap picture)
    {
        var copies = new List<SKBitmap> { picture };
        while (picture.Width * picture.Height > 1)
        {
            var half = new SKBitmap(picture.Info.WithSize(Math.Max(1, picture.Width / 2), Math.Max(1, picture.Height / 2)));
            picture.ScalePixels(half, new SKSamplingOptions(SKFilterMode.Linear));
            copies.Add(picture = half);
        }
        return [.. copies];
    }

    /// <summary>Its colours as 0xAARRGGBB, row after row from the top; null for what is only drawn while it shows.</summary>
    public int[]? ReadColors()
    {
        if (content == null)
            return null;
        using var bitmap = Decode();
        return Array.ConvertAll(bitmap.Pixels, static colour => (int)(uint)colour);
    }

    /// <summary>
    /// The pixels for the graphics card: red, green, blue and alpha, multiplied. The caller disposes of them. Damaged ones are
    /// filled up with nothing.
    /// </summary>
    internal virtual SKBitmap Decode()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, alpha));
        using var data = content!();
        using var codec = SKCodec.Create(data);
        var result = codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        if (result != SKCodecResult.Success)
            Log.Error($"A picture of {Width} × {Height} is damaged: {result}");
        return bitmap;
    }
}
