using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// Caches everything that was rendered for the interface. When all atlases are full, the least recently used one is
/// cleared; if all are in use, another is added.
/// </summary>
sealed class DynamicAtlases
{
    const int MaxAtlases = 4;

    static readonly PerRun<DynamicAtlases> current = new(() => new DynamicAtlases());

    readonly List<DynamicAtlas> atlases = [];
    readonly Dictionary<AtlasRegionKey, AtlasRegion> regions = [];

    public static DynamicAtlases Current => current.Value;

    public bool TryGet(in AtlasRegionKey key, out AtlasRegion region) => regions.TryGetValue(key, out region) && region.IsValid;

    /// <param name="left">Horizontal offset from the drawing position to the top left corner of the image, in pixels.</param>
    /// <param name="top">The same vertically, with y down.</param>
    public AtlasRegion Paint(in AtlasRegionKey key, int width, int height, int left, int top, Action<SKCanvas> paint)
    {
        // Crops images that are larger than an atlas. A window can be that large, but no element of a screen is.
        (width, height) = (Math.Clamp(width, 1, DynamicAtlas.Side - 2), Math.Clamp(height, 1, DynamicAtlas.Side - 2));
        var atlas = FindSpace(width, height, out int x, out int y);
        atlas.LastUsedFrame = Clock.Frame;
        atlas.Paint(x, y, width, height, paint);
        return regions[key] = new AtlasRegion(atlas, atlas.Generation, x, y, width, height, left, top);
    }

    DynamicAtlas FindSpace(int width, int height, out int x, out int y)
    {
        foreach (var atlas in atlases)
            if (atlas.TryAllocate(width, height, out x, out y))
                return atlas;
        DynamicAtlas? oldest = null;
        foreach (var atlas in atlases)
            if (atlases.Count >= MaxAtlases && atlas.LastUsedFrame < Clock.Frame - 1 && (oldest == null || atlas.LastUsedFrame < oldest.LastUsedFrame))
                oldest = atlas;
        if (oldest == null)
            atlases.Add(oldest = new DynamicAtlas());
        else
            Clear(oldest);
        oldest.TryAllocate(width, height, out x, out y);
        return oldest;
    }

    void Clear(DynamicAtlas atlas)
    {
        atlas.Clear();
        foreach (var (key, region) in regions)
            if (!region.IsValid)
                regions.Remove(key);
    }
}
