namespace Morvane.Engine.Desktop.Painting;

/// <summary>A picture on its way to the graphics card, or there.</summary>
sealed class Texture(string name, TextureKind kind, bool isCoarse, Func<DecodedPicture> decode, uint placeholder)
{
    Task<DecodedPicture>? decoding = Task.Run(decode);
    uint id;

    /// <summary>Frame in which it was last asked for.</summary>
    public int LastUse { get; private set; }

    /// <summary>Decoded, and not uploaded yet.</summary>
    public bool IsWaiting => decoding is { IsCompleted: true };

    public bool IsReady => id != 0;

    /// <summary>The texture; whoever needs it before it is decoded waits for that.</summary>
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
            if (picture.IsCut)
                Log.Error($"{name} ends too early: a part of the picture is missing");
            id = Upload(picture, kind, isCoarse);
        }
        catch (Exception error)
        {
            Log.Error($"{name} cannot be shown: {error.Message}");
            id = placeholder;
        }
        decoding = null;                            // and with it the pixels
        return id;
    }

    // No anisotropic filtering: it can hang a renderer without graphics card.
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
        if (picture.Packed.Count > 0 && kind == TextureKind.Relief)
        {
            Gl.TexParameteri(Gl.Texture2D, Gl.SwizzleR, Gl.Alpha);
            Gl.TexParameteri(Gl.Texture2D, Gl.SwizzleA, Gl.Full);
        }
        int wrap = kind is TextureKind.Surface or TextureKind.Relief ? Gl.Repeat : Gl.ClampToEdge;
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MaxLevel, levels - 1);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, wrap);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, wrap);
        return texture;
    }

    /// <summary>Gives the bound texture the packed levels.</summary>
    public static unsafe void FillPacked(DecodedPicture picture)
    {
        for (int level = 0; level < picture.Packed.Count; level++)
        {
            var (width, height, blocks) = picture.Packed[level];
            fixed (byte* first = blocks)
                Gl.CompressedTexImage2D(Gl.Texture2D, level, picture.HasFourChannels ? Gl.PackedRgba : Gl.PackedRgb, width, height, 0, blocks.Length, first);
        }
    }

    /// <summary>Frees the card's memory; whoever asks again gets it loaded anew.</summary>
    public void Delete()
    {
        if (id != 0 && id != placeholder)
            Gl.DeleteTexture(id);
        id = 0;
    }
}
