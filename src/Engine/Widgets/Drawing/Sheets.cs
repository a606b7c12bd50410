using SkiaSharp;

namespace Morvane.Engine;

/// <summary>Everything that was painted for the interface. When the sheets are full, the one that was unused for longest is wiped.</summary>
sealed class Sheets
{
    const int Most = 4;

    static readonly PerRun<Sheets> current = new(() => new Sheets());

    readonly List<Sheet> sheets = [];
    readonly Dictionary<SpotKey, Spot> spots = [];

    public static Sheets Current => current.Value;

    public bool TryGet(in SpotKey key, out Spot spot) => spots.TryGetValue(key, out spot) && spot.IsThere;

    /// <param name="left">From the point that it is painted around to its upper left corner.</param>
    /// <param name="top">The same downwards.</param>
    public Spot Paint(in SpotKey key, int width, int height, int left, int top, Action<SKCanvas> paint)
    {
        // Nothing is larger than a sheet: what would be is cut, as a window can be that large but no part of a screen is.
        (width, height) = (Math.Clamp(width, 1, Sheet.Side - 2), Math.Clamp(height, 1, Sheet.Side - 2));
        var sheet = Room(width, height, out int x, out int y);
        sheet.LastUsed = Clock.Frame;
        sheet.Paint(x, y, width, height, paint);
        return spots[key] = new Spot(sheet, sheet.Era, x, y, width, height, left, top);
    }

    Sheet Room(int width, int height, out int x, out int y)
    {
        foreach (var sheet in sheets)
            if (sheet.TryTake(width, height, out x, out y))
                return sheet;
        Sheet? stalest = null;
        foreach (var sheet in sheets)
            if (sheets.Count >= Most && sheet.LastUsed < Clock.Frame - 1 && (stalest == null || sheet.LastUsed < stalest.LastUsed))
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
        foreach (var (key, spot) in spots)
            if (!spot.IsThere)
                spots.Remove(key);
    }
}
