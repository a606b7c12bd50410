using SkiaSharp;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// All textures by the file that they come from. A requested texture is decoded at once on
/// other threads; this thread only uploads it.
/// </summary>
sealed class TextureStore
{
    readonly Dictionary<string, GpuTexture> textures = [];
    readonly bool isCompressing = Gl.SupportsCompressedTextures;

    // Textures for surfaces without one of their own. Colours are written as 0xAABBGGRR.
    public uint White { get; } = CreatePlain(0xFFFFFFFF);

    public uint Black { get; } = CreatePlain(0xFF000000);

    /// <summary>A normal map without slopes and with little gloss.</summary>
    public uint FlatNormalMap { get; } = CreatePlain(0xFF1E8080);

    /// <summary>A magenta chequerboard, shown in place of missing images.</summary>
    public uint Missing { get; } = CreateChequerboard(0xFFFF00FF, 0xFF200020);

    /// <summary>The default texture of ribbons: white, fading towards both long edges.</summary>
    public uint SoftBand { get; } = CreateSoftBand();

    /// <summary>
    /// Whether textures that are loaded from now on have half the resolution and a faster
    /// filter. Light maps keep their resolution.
    /// </summary>
    public bool LoadHalfSize { get; set; }

    public GpuTexture Get(TextureSource source, TextureKind kind)
    {
        if (!textures.TryGetValue(source.Key, out var texture))
            textures[source.Key] = texture = Load(source.Key, source.Content, kind);
        return texture;
    }

    public GpuTexture Get(string file, TextureKind kind)
    {
        if (!textures.TryGetValue(file, out var texture))
            textures[file] = texture = Load(file, null, kind);
        return texture;
    }

    /// <summary>Returns the texture at a resource path.</summary>
    public GpuTexture Find(string path, TextureKind kind)
    {
        if (!textures.TryGetValue(path, out var texture))
            textures[path] = texture = Load(Resources.FindFile(path, ".png", ".jpg") ?? path, null, kind);
        return texture;
    }

    GpuTexture Load(string name, byte[]? content, TextureKind kind)
    {
        int halvings = LoadHalfSize && kind != TextureKind.LightMap ? 1 : 0;
        return new GpuTexture(name, kind, LoadHalfSize, () =>
        {
            using var data = content != null ? SKData.CreateCopy(content) : SKData.Create(name)
                ?? throw new FileNotFoundException("there is no such file");
            using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("it is no picture");
            var image = DecodedImage.Read(codec, withMipmaps: kind != TextureKind.LightMap, halvings);
            // Light maps and smoke have soft gradients, in which the blocks of the compression would be visible.
            if (isCompressing && kind is (TextureKind.Surface or TextureKind.NormalMap))
                image.Compress(isNormalMap: kind == TextureKind.NormalMap);
            return image;
        }, Missing);
    }

    /// <summary>Deletes the textures that have not been used for this number of frames.</summary>
    public void DeleteUnused(int frames)
    {
        foreach (var texture in textures.Values)
            if (texture.IsReady && Clock.Frame - texture.LastUsedFrame > frames)
                texture.Delete();
    }

    static uint CreatePlain(uint pixel) => Create(1, 1, [pixel]);

    static uint CreateChequerboard(uint light, uint dark)
    {
        var pixels = new uint[64];
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = (i / 8 / 4 + i % 8 / 4) % 2 == 0 ? light : dark;
        return Create(8, 8, pixels);
    }

    static uint CreateSoftBand()
    {
        var pixels = new uint[16];
        for (int i = 0; i < pixels.Length; i++)
        {
            float distance = MathF.Abs(i - 7.5f) / 7.5f;
            uint value = (uint)(255 * MathF.Pow(1 - distance * distance, 1.5f));
            pixels[i] = value * 0x01010101;
        }
        return Create(1, 16, pixels);
    }

    static uint Create(int width, int height, uint[] pixels)
    {
        var image = new DecodedImage();
        image.Levels.Add(new DecodedImage.Level(width, height, pixels));
        return GpuTexture.Upload(image, TextureKind.SpriteSheet);
    }
}
