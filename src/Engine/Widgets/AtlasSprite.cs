using System.Numerics;

namespace Morvane.Engine;

/// <summary>A part of an atlas image.</summary>
/// <param name="ImagePath">Resource path of the image, which is loaded when the sprite is first drawn.</param>
/// <param name="Area">Left, top, width and height in pixels of the image.</param>
/// <param name="Size">Natural size in units.</param>
/// <param name="Tint">Default colour of a single-coloured sprite; white for one with its own colours.</param>
public sealed record AtlasSprite(string Name, string ImagePath, Vector4 Area, Vector2 Size, Color Tint)
{
    /// <summary>The atlas image; null if it cannot be read.</summary>
    internal Texture? Texture => Resources.AtlasTexture(ImagePath);
}
