using SkiaSharp;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// All textures by the file that they come from. A requested texture is decoded at once on
/// other threads; this thread only uploads it.
/// </summary>
sealed class TextureStore
{
    readonly Dictionary<string, Texture> known = [];
    readonly bool packs = Gl.SupportsCompressedTextures;

    /// <summary>One-pixel textures, for surfaces without a texture of their own.</summary>
    public uint White { get; } = Plain(0xFFFFFFFF);

    public uint Black { get; } = Plain(0xFF000000);

    /// <summary>A normal map without slopes and with little gloss.</summary>
    public uint Flat { get; } = Plain(0xFF1E8080);

    /// <summary>A magenta chequerboard, shown in place of missing images.</summary>
    public uint Missing { get; } = Squares(0xFFFF00FF, 0xFF200020);

    /// <summary>The default texture of ribbons: white, fading towards both long edges.</summary>
    public uint Band { get; } = SoftBand();

    /// <summary>
    /// Whether textures that are loaded from now on have half the resolution and a faster
    /// filter. Light maps keep their resolution.
    /// </summary>
    public bool LoadsHalfSize { get; set; }

    public Texture Get(PictureSource source, TextureKind kind)
    {
        if (!known.TryGetValue(source.Key, out var texture))
            known[source.Key] = texture = Load(source.Key, source.Content, kind);
        return texture;
    }

    public Texture Get(string file, TextureKind kind)
    {
        if (!known.TryGetValue(file, out var texture))
            known[file] = texture = Load(file, null, kind);
        return texture;
    }

    /// <summary>Returns the texture at a resource path.</summary>
    public Texture Find(string path, TextureKind kind)
    {
        if (!known.TryGetValue(path, out var texture))
            known[path] = texture = Load(Resources.FindFile(path, ".png", ".jpg") ?? path, null, kind);
        return texture;
    }

    Texture Load(string name, byte[]? content, TextureKind kind)
    {
        int halvings = LoadsHalfSize && kind != TextureKind.LightMap ? 1 : 0;
        return new Texture(name, kind, LoadsHalfSize, () =>
        {
            using var data = content != null ? SKData.CreateCopy(content) : SKData.Create(name)
                ?? throw new FileNotFoundException("there is no such file");
            using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("it is no picture");
            var picture = DecodedPicture.Read(codec, kind != TextureKind.LightMap, halvings);
            // Light maps and smoke have soft gradients, in which the blocks of the compression would be visible.
            if (packs && kind is (TextureKind.Surface or TextureKind.NormalMap))
                picture.Pack(kind == TextureKind.NormalMap);
            return picture;
        }, Missing);
    }

    /// <summary>Deletes the textures that have not been used for this number of frames.</summary>
    public void DeleteUnused(int frames)
    {
        foreach (var texture in known.Values)
            if (texture.IsReady && Clock.Frame - texture.LastUse > frames)
                texture.Delete();
    }

    static uint Plain(uint pixel) => Make(1, 1, [pixel]);

    static uint Squares(uint light, uint dark)
    {
        var pixels = new uint[64];
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = (i / 8 / 4 + i % 8 / 4) % 2 == 0 ? light : dark;
        return Make(8, 8, pixels);
    }

    static uint SoftBand()
    {
        var pixels = new uint[16];
        for (int i = 0; i < pixels.Length; i++)
        {
            float away = MathF.Abs(i - 7.5f) / 7.5f;
            uint value = (uint)(255 * MathF.Pow(1 - away * away, 1.5f));
            pixels[i] = value * 0x01010101;
        }
        return Make(1, 16, pixels);
    }

    static uint Make(int width, int height, uint[] pixels)
    {
        var picture = new DecodedPicture();
        picture.Levels.Add(new DecodedPicture.Level(width, height, pixels));
        return Texture.Upload(picture, TextureKind.Sheet);
    }
}
