namespace Morvane.Engine;

/// <summary>Identifies an image that a <see cref="Brush"/> has cached. What the numbers are depends on the kind.</summary>
readonly record struct AtlasRegionKey(AtlasRegionKind Kind, float A = 0, float B = 0, float C = 0, float D = 0, object? Content = null);

/// <summary>What a cached image shows. Most kinds are named after the method of <see cref="Brush"/> that draws them.</summary>
enum AtlasRegionKind : byte { Glyph, GlyphOutline, Dot, Tag, TagShadow, Frame, Rounded, Circle, Icon, IconOutline, Light, Grain, Stamp }

/// <summary>The area of an image in an atlas, in pixels.</summary>
/// <param name="Generation">The generation of the atlas when the image was painted. Clearing the atlas starts a new one.</param>
/// <param name="Left">Horizontal offset from the drawing position to its top left corner.</param>
/// <param name="Top">The same vertically, with y down.</param>
readonly record struct AtlasRegion(DynamicAtlas Atlas, int Generation, int X, int Y, int Width, int Height, int Left = 0, int Top = 0)
{
    public bool IsValid => Atlas.Generation == Generation;
}
