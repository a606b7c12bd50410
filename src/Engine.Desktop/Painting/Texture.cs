namespace Morvane.Engine.Desktop.Painting;

/// <summary>A texture that is being decoded or is already on the graphics card.</summary>
sealed class Texture(string name, TextureKind kind, bool isCoarse, Func<DecodedPicture> decode, uint placeholder)
{
    Task<DecodedPicture>? decoding = Task.Run(decode);
    uint id;

    /// <summary>Frame in which it was last requested.</summary>
    public int LastUse { get; private set; }

    /// <summary>Whether it has been decoded, but not uploaded yet.</summary>
    public bool IsWaiting => decoding is { IsCompleted: true };

    public bool IsReady => id != 0;

    /// <summary>The OpenGL texture. Waits for the decoding if it is not finished yet.</summary>
    public uint Id
    {
        get
        {
            LastUse = Clock.Frame;
            return id != 0 ? id : Upload();
        }
    }

    uint Upload()
    {
        try
        {
            decoding ??= Task.Run(decode);
            var picture = decoding.GetAwaiter().GetResult();
            if (picture.IsTruncated)
                Log.Error($"{name} ends too early: a part of the picture is missing");
            id = Upload(picture, kind, isCoarse);
        }
        catch (Exception error)
        {
            Log.Error($"{name} cannot be shown: {error.Message}");
            id = placeholder;
        }
        decoding = null;                            // releases the pixels, too
        return id;
    }

    // Anisotropic filtering is not used, because it can freeze software renderers.
    public static unsafe uint Upload(DecodedPicture picture, TextureKind kind, bool isCoarse = false)
    {
        int levels = Math.Max(picture.Levels.Count, picture.Packed.Count);
        uint texture = Gl.GenTexture();
        Gl.BindToFill(texture);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, levels == 1 ? Gl.Linear : isCoarse ? Gl.LinearMipmapNearest : Gl.LinearMipmapLinear);
        for (int level = 0; level < picture.Levels.Count; level++)
        {
            var (width, height, pixels) = picture.Levels[level];
            fixed (uint* first = pixels)
                Gl.TexImage2D(Gl.Texture2D, level, (int)Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, first);
        }
        FillPacked(picture);
        if (picture.Packed.Count > 0 && kind == TextureKind.NormalMap)
        {
            Gl.TexParameteri(Gl.Texture2D, Gl.SwizzleR, Gl.Alpha);
            Gl.TexParameteri(Gl.Texture2D, Gl.SwizzleA, Gl.Full);
        }
        int wrap = kind is TextureKind.Surface or TextureKind.NormalMap ? Gl.Repeat : Gl.ClampToEdge;
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MaxLevel, levels - 1);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, wrap);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, wrap);
        return texture;
    }

    /// <summary>Uploads the packed levels to the bound texture.</summary>
    public static unsafe void FillPacked(DecodedPicture picture)
    {
        for (int level = 0; level < picture.Packed.Count; level++)
        {
            var (width, height, blocks) = picture.Packed[level];
            fixed (byte* first = blocks)
                Gl.CompressedTexImage2D(Gl.Texture2D, level, picture.HasFourChannels ? Gl.PackedRgba : Gl.PackedRgb, width, height, 0, blocks.Length, first);
        }
    }

    /// <summary>Frees the memory on the graphics card. The texture is loaded again when it is requested the next time.</summary>
    public void Delete()
    {
        if (id != 0 && id != placeholder)
            Gl.DeleteTexture(id);
        id = 0;
    }
}
