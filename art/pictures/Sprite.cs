using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>An image of the interface. Two sprites may share one bitmap.</summary>
/// <param name="Sheet">Name of its atlas. If the atlas does not fit into one file, there are several with numbers.</param>
/// <param name="Width">Width in interface units, as the height.</param>
/// <param name="Tint">
/// "own" for a sprite in its own colours, or the palette colour by which the game multiplies a white one.
/// </param>
sealed record Sprite(string Name, string Sheet, SKBitmap Bitmap, float Width, float Height, string Tint);
