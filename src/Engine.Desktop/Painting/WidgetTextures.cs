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
    const int MinCompressedPixels = 1 << 23;

    sealed class Entry(ConcurrentQueue<uint> orphans)
    {
        public uint Id;

        /// <summary>The compressed pixels, which replace the original ones when they are ready.</summary>
        public Task<DecodedImage>? Compression;

        // The image has been garbage-collected. Only the render thread may delete its texture.
        ~Entry() => orphans.Enqueue(Id);
    }

    readonly ConditionalWeakTable<Texture, Entry> entries = [];
    readonly ConcurrentQueue<uint> orphans = [];
    readonly bool isCompressing = Gl.SupportsCompressedTextures;

    /// <summary>Returns the texture; 0 while it is still being decoded.</summary>
    public uint Get(Texture texture)
    {
        if (texture is RenderTexture renderTexture)
            return scene.GetTexture(renderTexture);
        if (!entries.TryGetValue(texture, out var entry))
            entries.Add(texture, entry = new Entry(orphans));
        if (texture is DynamicAtlas atlas)
            UploadChanges(entry, atlas);
        else if (entry.Id == 0)
            Load(entry, texture);
        else if (entry.Compression is { IsCompleted: true })
            ReplaceByCompressed(entry);
        return entry.Id;
    }

    /// <summary>Uploads the images that were prepared: one per frame, because a large one takes a while.</summary>
    public void UploadPrepared()
    {
        var prepared = Texture.Prepared;
        int next = prepared.FindIndex(static texture => texture.MipLevels.IsCompleted);
        if (next < 0)
            return;
        Get(prepared[next]);                        // also removes it from the list
        if (prepared.Count == 0 && !Gl.HasGpu)
            Task.Run(SoftwareRenderer.ReleaseUnusedMemory);
    }

    /// <summary>Deletes the textures of images that were released or garbage-collected.</summary>
    public void DeleteUnused()
    {
        foreach (var texture in Texture.Released)
            if (entries.TryGetValue(texture, out var entry))
            {
                Gl.DeleteTexture(entry.Id);
                (entry.Id, entry.Compression) = (0, null);
            }
        Texture.Released.Clear();
        while (orphans.TryDequeue(out uint id))
            Gl.DeleteTexture(id);
    }

    void Load(Entry entry, Texture texture)
    {
        // Runs with a fixed frame length take screenshots, which must not depend on the speed of
        // the machine, so they wait for the pixels.
        bool isRealTime = Host.Current?.Options.FrameSeconds == 0;
        if (!texture.MipLevels.IsCompleted && isRealTime)
            return;
        entry.Id = CreateTexture(Gl.LinearMipmapLinear);
        var mipLevels = texture.ConsumeMipLevels();
        foreach (var (level, pixels) in mipLevels.Index())
            UploadLevel(level, pixels.Width, pixels.Height, (void*)pixels.GetPixels());
        if (isCompressing && isRealTime && texture.Width * texture.Height > MinCompressedPixels)
            entry.Compression = Task.Run(() => Compress(mipLevels));
        else
            Dispose(mipLevels);
    }

    static DecodedImage Compress(SKBitmap[] mipLevels)
    {
        var image = new DecodedImage();
        foreach (var bitmap in mipLevels)
        {
            var pixels = new ReadOnlySpan<uint>((void*)bitmap.GetPixels(), bitmap.Width * bitmap.Height);
            image.Levels.Add(new DecodedImage.Level(bitmap.Width, bitmap.Height, [.. pixels]));
        }
        Dispose(mipLevels);
        image.Compress(isNormalMap: false);
        return image;
    }

    static void Dispose(SKBitmap[] mipLevels)
    {
        foreach (var pixels in mipLevels)
            pixels.Dispose();
    }

    static void ReplaceByCompressed(Entry entry)
    {
        Gl.Bind(0, entry.Id);
        GpuTexture.UploadCompressed(entry.Compression!.Result);
        entry.Compression = null;
    }

    static void UploadChanges(Entry entry, DynamicAtlas atlas)
    {
        if (entry.Id == 0)
        {
            entry.Id = CreateTexture(Gl.Linear);
            UploadLevel(0, atlas.Width, atlas.Height, null);
        }
        var (from, to) = atlas.ConsumeChangedRows();
        if (from >= to)
            return;
        Gl.Bind(0, entry.Id);
        Gl.TexSubImage2D(Gl.Texture2D, 0, 0, from, atlas.Width, to - from, Gl.Rgba, Gl.UnsignedByte, (void*)atlas.GetRow(from));
    }

    /// <summary>
    /// Creates a texture. The filter is set before the pixels, because it tells the
    /// driver whether to reserve memory for mipmaps.
    /// </summary>
    static uint CreateTexture(int filter)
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

    static void UploadLevel(int level, int width, int height, void* pixels) =>
        Gl.TexImage2D(Gl.Texture2D, level, (int)Gl.Rgba8, width, height, 0, Gl.Rgba, Gl.UnsignedByte, pixels);
}
