using SkiaSharp;

namespace Morvane.Engine;

/// <summary>
/// Caches everything that was rendered for the interface. When all sheets are full, the least recently used one is
/// cleared; if all are in use, another is added.
/// </summary>
sealed class Sheets
{
    const int MaxSheets = 4;

    static readonly PerRun<Sheets> current = new(() => new Sheets());

    readonly List<Sheet> sheets = [];
    readonly Dictionary<SheetRegionKey, SheetRegion> regions = [];

    public static Sheets Current => current.Value;

    public bool TryGet(in SheetRegionKey key, out SheetRegion region) => regions.TryGetValue(key, out region) && region.IsValid;

    /// <param name="left">Horizontal offset from the drawing position to the top left corner of the image, in pixels.</param>
    /// <param name="top">The same vertically, with y down.</param>
    public SheetRegion Paint(in SheetRegionKey key, int width, int height, int left, int top, Action<SKCanvas> paint)
    {
        // Crops images that are larger than a sheet. A window can be that large, but no element of a screen is.
        (width, height) = (Math.Clamp(width, 1, Sheet.Side - 2), Math.Clamp(height, 1, Sheet.Side - 2));
        var sheet = FindSpace(width, height, out int x, out int y);
        sheet.LastUsed = Clock.Frame;
        sheet.Paint(x, y, width, height, paint);
        return regions[key] = new SheetRegion(sheet, sheet.Generation, x, y, width, height, left, top);
    }

    Sheet FindSpace(int width, int height, out int x, out int y)
    {
        foreach (var sheet in sheets)
            if (sheet.TryTake(width, height, out x, out y))
                return sheet;
        Sheet? stalest = null;
        foreach (var sheet in sheets)
            if (sheets.Count >= MaxSheets && sheet.LastUsed < Clock.Frame - 1 && (stalest == null || sheet.LastUsed < stalest.LastUsed))
                stalest = sheet;
        if (stalest == null)
            sheets.Add(stalest = new Sheet());
        else
            Wipe(stalest);
        stalest.TryTake(width, height, out x, out y);
        return stalest;
    }

    void Wipe(Sheet sheet)
    {
        sheet.Clear();
        foreach (var (key, region) in regions)
            if (!region.IsValid)
                regions.Remove(key);
    }
}
