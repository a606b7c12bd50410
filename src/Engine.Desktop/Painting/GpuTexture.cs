namespace Morvane.Engine.Desktop.Painting;

/// <summary>A texture that is being decoded or is already on the graphics card.</summary>
sealed class GpuTexture(string name, TextureKind kind, bool usesFastFilter, Func<DecodedImage> decode, uint placeholder)
{
    Task<DecodedImage>? decoding = Task.Run(decode);
    uint id;

    /// <summary>Frame in which it was last requested.</summary>
    public int LastUsedFrame { get; private set; }

    /// <summary>Whether it has been decoded, but not uploaded yet.</summary>
    public bool IsDecoded => decoding is { IsCompleted: true };

    public bool IsReady => id != 0;

    /// <summary>The OpenGL texture. Waits for the decoding if it is not finished yet.</summary>
    public uint Id
    {
        get
        {
            LastUsedFrame = Clock.Frame;
            return id != 0 ? id : Upload();
        }
    }

    uint Upload()
    {
        try
        {
            decoding ??= Task.Run(decode);
            var image = decoding.GetAwaiter().GetResult();
            if (image.IsTruncated)
                Log.Error($"{name} ends too early: a part of the picture is missing");
            id = Upload(image, kind, usesFastFilter);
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
    public static unsafe uint Upload(DecodedImage image, TextureKind kind, bool usesFastFilter = false)
    {
        int levels = Math.Max(image.Levels.Count, image.CompressedLevels.Count);
        uint texture = Gl.GenTexture();
        Gl.BindForUpload(texture);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, levels == 1 ? Gl.Linear : usesFastFilter ? Gl.LinearMipmapNearest : Gl.LinearMipmapLinear);
        for (int level = 0; level < image.Levels.Count; level++)
        {
            var (width, height, pixels) = image.Levels[level];
            fixed (uint* first = pixels)
                Gl.TexImage2D(Gl.Texture2D, level, (int)Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, first);
        }
        UploadCompressed(image);
        if (image.CompressedLevels.Count > 0 && kind == TextureKind.NormalMap)
        {
            // The compression has moved red to the alpha channel.
            Gl.TexParameteri(Gl.Texture2D, Gl.SwizzleR, Gl.Alpha);
            Gl.TexParameteri(Gl.Texture2D, Gl.SwizzleA, Gl.SwizzleOne);
        }
        int wrap = kind is TextureKind.Surface or TextureKind.NormalMap ? Gl.Repeat : Gl.ClampToEdge;
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MaxLevel, levels - 1);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, wrap);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, wrap);
        return texture;
    }

    /// <summary>Uploads the compressed levels to the bound texture.</summary>
    public static unsafe void UploadCompressed(DecodedImage image)
    {
        uint format = image.HasFourChannels ? Gl.CompressedRgba : Gl.CompressedRgb;
        for (int level = 0; level < image.CompressedLevels.Count; level++)
        {
            var (width, height, blocks) = image.CompressedLevels[level];
            fixed (byte* first = blocks)
                Gl.CompressedTexImage2D(Gl.Texture2D, level, format, width, height, 0, blocks.Length, first);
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
