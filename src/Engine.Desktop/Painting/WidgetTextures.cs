using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>The pictures of the interface on the graphics card. They are decoded beside the game and go with their picture.</summary>
sealed unsafe class WidgetTextures(ScenePainter scene)
{
    sealed class Entry
    {
        public uint Id;
        public Task<SKBitmap>? Decoding;
    }

    readonly ConditionalWeakTable<Picture, Entry> entries = [];

    /// <summary>The texture; 0 while it is still being decoded.</summary>
    public uint Get(Picture picture)
    {
        if (picture is CameraPicture seen)
            return scene.TextureOf(seen);
        var entry = entries.GetValue(picture, static _ => new Entry());
        if (picture is Sheet sheet)
            Renew(entry, sheet);
        else if (entry.Id == 0)
            Load(entry, picture);
        return entry.Id;
    }

    static void Load(Entry entry, Picture picture)
    {
        entry.Decoding ??= Task.Run(picture.Decode);
        // With a fixed frame length pictures are taken: they must not depend on how fast this machine is.
        if (!entry.Decoding.IsCompleted && Host.Current!.Options.Step == 0)
            return;
        using var pixels = entry.Decoding.GetAwaiter().GetResult();
        entry.Decoding = null;
        entry.Id = Make(pixels.Width, pixels.Height, (void*)pixels.GetPixels());
        Gl.GenerateMipmap(Gl.Texture2D);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.LinearMipmapLinear);
    }

    static void Renew(Entry entry, Sheet sheet)
    {
        if (entry.Id == 0)
            entry.Id = Make(sheet.Width, sheet.Height, null);
        var (from, to) = sheet.TakeChanged();
        if (from >= to)
            return;
        Gl.Bind(0, entry.Id);
        Gl.TexSubImage2D(Gl.Texture2D, 0, 0, from, sheet.Width, to - from, Gl.Rgba, Gl.UnsignedByte, (void*)sheet.Row(from));
    }

    static uint Make(int width, int height, void* pixels)
    {
        uint id = Gl.GenTexture();
        Gl.Bind(0, id);
        Gl.PixelStorei(Gl.UnpackAlignment, 4);
        Gl.TexImage2D(Gl.Texture2D, 0, (int)Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, pixels);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        return id;
    }
}
