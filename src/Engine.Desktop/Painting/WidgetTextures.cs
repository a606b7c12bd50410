using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// The textures of the interface. They are decoded in the background, and deleted
/// after their image has been garbage-collected.
/// </summary>
sealed unsafe class WidgetTextures(ScenePainter scene)
{
    /// <summary>
    /// Number of pixels above which an image is compressed. Only the map of the town is that large. Uncompressed, it
    /// would take half of the memory of its screen.
    /// </summary>
    const int Large = 1 << 23;

    sealed class Entry(ConcurrentQueue<uint> orphans)
    {
        public uint Id;

        /// <summary>The compressed pixels, which replace the original ones when they are ready.</summary>
        public Task<DecodedPicture>? Packing;

        // The image has been garbage-collected. Only the render thread may delete its texture.
        ~Entry() => orphans.Enqueue(Id);
    }

    readonly ConditionalWeakTable<Picture, Entry> entries = [];
    readonly ConcurrentQueue<uint> orphans = [];
    readonly bool packs = Gl.SupportsCompressedTextures;

    /// <summary>Returns the texture; 0 while it is still being decoded.</summary>
    public uint Get(Picture picture)
    {
        if (picture is CameraPicture seen)
            return scene.TextureOf(seen);
        if (!entries.TryGetValue(picture, out var entry))
            entries.Add(picture, entry = new Entry(orphans));
        if (picture is DynamicAtlas atlas)
            Renew(entry, atlas);
        else if (entry.Id == 0)
            Load(entry, picture);
        else if (entry.Packing is { IsCompleted: true })
            Shrink(entry);
        return entry.Id;
    }

    /// <summary>Uploads the images that were prepared: one per frame, because a large one takes a while.</summary>
    public void UploadPrepared()
    {
        var prepared = Picture.Prepared;
        int next = prepared.FindIndex(static picture => picture.Pixels.IsCompleted);
        if (next < 0)
            return;
        Get(prepared[next]);
        if (prepared.Count == 0 && !Gl.HasGpu)
            Task.Run(SoftwareRenderer.ReleaseUnusedMemory);
    }

    /// <summary>Deletes the textures of images that were released or garbage-collected.</summary>
    public void DeleteUnused()
    {
        foreach (var picture in Picture.Released)
            if (entries.TryGetValue(picture, out var entry))
            {
                Gl.DeleteTexture(entry.Id);
                (entry.Id, entry.Packing) = (0, null);
            }
        Picture.Released.Clear();
        while (orphans.TryDequeue(out uint id))
            Gl.DeleteTexture(id);
    }

    void Load(Entry entry, Picture picture)
    {
        // Runs with a fixed frame length take screenshots, which must not depend on the speed of
        // the machine, so they wait for the pixels.
        bool isPlayed = Host.Current?.Options.Step == 0;
        if (!picture.Pixels.IsCompleted && isPlayed)
            return;
        entry.Id = Make(Gl.LinearMipmapLinear);
        var copies = picture.TakePixels();
        foreach (var (level, pixels) in copies.Index())
            Fill(level, pixels.Width, pixels.Height, (void*)pixels.GetPixels());
        if (packs && isPlayed && picture.Width * picture.Height > Large)
            entry.Packing = Task.Run(() => Pack(copies));
        else
            Dispose(copies);
    }

    static DecodedPicture Pack(SKBitmap[] copies)
    {
        var picture = new DecodedPicture();
        foreach (var pixels in copies)
            picture.Levels.Add(new DecodedPicture.Level(pixels.Width, pixels.Height, [.. new ReadOnlySpan<uint>((void*)pixels.GetPixels(), pixels.Width * pixels.Height)]));
        Dispose(copies);
        picture.Pack(isNormalMap: false);
        return picture;
    }

    static void Dispose(SKBitmap[] copies)
    {
        foreach (var pixels in copies)
            pixels.Dispose();
    }

    static void Shrink(Entry entry)
    {
        Gl.Bind(0, entry.Id);
        Texture.FillPacked(entry.Packing!.Result);
        entry.Packing = null;
    }

    static void Renew(Entry entry, DynamicAtlas atlas)
    {
        if (entry.Id == 0)
        {
            entry.Id = Make(Gl.Linear);
            Fill(0, atlas.Width, atlas.Height, null);
        }
        var (from, to) = atlas.TakeChanged();
        if (from >= to)
            return;
        Gl.Bind(0, entry.Id);
        Gl.TexSubImage2D(Gl.Texture2D, 0, 0, from, atlas.Width, to - from, Gl.Rgba, Gl.UnsignedByte, (void*)atlas.Row(from));
    }

    /// <summary>
    /// Creates a texture. The filter is set before the pixels, because it tells the
    /// driver whether to reserve memory for mipmaps.
    /// </summary>
    static uint Make(int filter)
    {
        uint id = Gl.GenTexture();
        Gl.Bind(0, id);
        Gl.PixelStorei(Gl.UnpackAlignment, 4);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        return id;
    }

    static void Fill(int level, int width, int height, void* pixels) =>
        Gl.TexImage2D(Gl.Texture2D, level, (int)Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, pixels);
}
