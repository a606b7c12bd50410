namespace Morvane.Engine;

/// <summary>What a painted picture shows, so that it is painted only once. The numbers mean what the kind says.</summary>
readonly record struct SpotKey(SpotKind Kind, float A = 0, float B = 0, float C = 0, float D = 0, object? Of = null);

enum SpotKind : byte { Glyph, GlyphRim, Dot, Tag, TagShadow, Frame, Rounded, Circle, Icon, IconRim, Light, Grain, Stamp }

/// <summary>A place on a sheet, in pixels.</summary>
/// <param name="Left">From the point that it was painted around to its upper left corner.</param>
/// <param name="Top">The same downwards.</param>
readonly record struct Spot(Sheet Sheet, int Era, int X, int Y, int Width, int Height, int Left = 0, int Top = 0)
{
    public bool IsThere => Sheet.Era == Era;
}
