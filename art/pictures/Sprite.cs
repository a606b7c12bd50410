using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>A picture of the interface. Two sprites may share one bitmap.</summary>
/// <param name="Sheet">Sprites of one sheet lie together; a full one goes on in another file.</param>
/// <param name="Width">In interface units, as the height.</param>
/// <param name="Tint">"own", or the colour of the look that the game multiplies a white picture with.</param>
sealed record Sprite(string Name, string Sheet, SKBitmap Bitmap, float Width, float Height, string Tint);
