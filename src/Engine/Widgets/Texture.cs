using SkiaSharp;

namespace Morvane.Engine;

/// <summary>An image that widgets show: from a file, from the web or made by code. Its size is known without a window.</summary>
public class Texture
{
    /// <summary>Maximum width and height in pixels, because a few kilobytes from the web may unpack to gigabytes.</summary>
    const int MaxSide = 4096;

    static readonly PerRun<List<Texture>> released = new(() => []);
    static readonly PerRun<List<Texture>> prepared = new(() => []);

    readonly Func<SKData>? content;
    readonly SKAlphaType alpha;

    /// <summary>Pixels.</summary>
    public int Width { get; }

    /// <summary>Pixels.</summary>
    public int Height { get; }

    Task<SKBitmap[]>? mipLevels;
    bool isUploaded;

    private protected Texture(int width, int height) => (Width, Height) = (width, height);

    // Unpremul keeps the colours as they are in the file. Premul multiplies them by alpha while decoding.
    Texture(Func<SKData> content, SKImageInfo info, bool isPremultiplied) : this(info.Width, info.Height) =>
        (this.content, alpha) = (content, isPremultiplied ? SKAlphaType.Unpremul : SKAlphaType.Premul);

    /// <summary>Reads PNG, JPEG or WebP.</summary>
    /// <exception cref="InvalidDataException">It is none of these, damaged or too large.</exception>
    public static Texture FromBytes(byte[] content) => From(() => SKData.CreateCopy(content), isPremultiplied: false);

    /// <summary>Reads only the size of the image in a file. The pixels are decoded when they are needed.</summary>
    /// <param name="isPremultiplied">Whether the colours in the file are already multiplied by alpha.</param>
    /// <exception cref="InvalidDataException">It is no PNG, JPEG or WebP, damaged or too large.</exception>
    internal static Texture FromFile(string file, bool isPremultiplied) =>
        From(() => SKData.Create(file) ?? throw new FileNotFoundException("there is no such file"), isPremultiplied);

    static Texture From(Func<SKData> content, bool isPremultiplied)
    {
        using var data = content();
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("it is no PNG, JPEG or WebP picture");
        if (Math.Max(codec.Info.Width, codec.Info.Height) > MaxSide)
            throw new InvalidDataException($"it has {codec.Info.Width} × {codec.Info.Height} pixels, but at most {MaxSide} per side are supported");
        return new Texture(content, codec.Info, isPremultiplied);
    }

    /// <summary>
    /// Starts decoding the image and uploads it to the GPU when that is done, so
    /// that it shows immediately when first needed.
    /// </summary>
    public void Prepare()
    {
        // Images drawn by cameras or by code have no content to decode.
        if (!Preload.HasPainter || isUploaded || content == null || mipLevels != null)
            return;
        _ = MipLevels;
        prepared.Value.Add(this);
    }

    /// <summary>Removes the image from the GPU. It is uploaded again when it is next shown.</summary>
    public void Release()
    {
        if (isUploaded)
            released.Value.Add(this);
        isUploaded = false;
    }

    /// <summary>Images that the renderer should upload to the GPU before they are shown.</summary>
    internal static List<Texture> Prepared => prepared.Value;

    /// <summary>Images that the renderer should remove from the GPU.</summary>
    internal static List<Texture> Released => released.Value;

    /// <summary>
    /// The pixels with their mipmaps, decoded on a separate thread: in the thread pool they would wait behind hundreds of
    /// surfaces of a battle place, and the loading screen would stay dark.
    /// </summary>
    internal Task<SKBitmap[]> MipLevels => mipLevels ??=
        Task.Factory.StartNew(() => CreateMipLevels(Decode()), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>Returns the mipmaps for upload to the GPU, the largest first. The caller disposes of them.</summary>
    internal SKBitmap[] ConsumeMipLevels()
    {
        prepared.Value.Remove(this);                // or it would be decoded again for nothing
        var levels = MipLevels.GetAwaiter().GetResult();
        (mipLevels, isUploaded) = (null, true);
        return levels;
    }

    /// <summary>Adds the mipmaps down to a single pixel, each half as wide and high as the one before.</summary>
    static SKBitmap[] CreateMipLevels(SKBitmap bitmap)
    {
        var levels = new List<SKBitmap> { bitmap };
        while (bitmap.Width * bitmap.Height > 1)
        {
            var half = new SKBitmap(bitmap.Info.WithSize(Math.Max(1, bitmap.Width / 2), Math.Max(1, bitmap.Height / 2)));
            bitmap.ScalePixels(half, new SKSamplingOptions(SKFilterMode.Linear));
            levels.Add(bitmap = half);
        }
        return [.. levels];
    }

    /// <summary>
    /// Returns the colours as 0xAARRGGBB, row by row from the top; null for images drawn by cameras or by code.
    /// </summary>
    public int[]? ReadColors()
    {
        if (content == null)
            return null;
        using var bitmap = Decode();
        return Array.ConvertAll(bitmap.Pixels, static colour => (int)(uint)colour);
    }

    /// <summary>
    /// Decodes the pixels for the GPU: premultiplied RGBA. Missing parts of damaged images stay
    /// transparent. The caller disposes of the result.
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
