using System.Numerics;

namespace Morvane.Engine;

/// <summary>A part of a picture.</summary>
/// <param name="Sheet">Resource path of the picture, which is read when the sprite is first drawn.</param>
/// <param name="Area">Left, top, width and height in pixels of the picture.</param>
/// <param name="Size">Natural size in units.</param>
/// <param name="Tint">The colour of a one-coloured sprite unless a widget says otherwise; white for one with its own.</param>
public sealed record AtlasSprite(string Name, string Sheet, Vector4 Area, Vector2 Size, Color Tint)
{
    /// <summary>The sheet; nothing in its place when it cannot be read.</summary>
    internal Picture? Picture => Resources.AtlasSheet(Sheet);
}
