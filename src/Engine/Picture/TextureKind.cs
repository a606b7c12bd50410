namespace Morvane.Engine;

/// <summary>What a texture is used for, which determines how it is stored on the graphics card.</summary>
enum TextureKind
{
    /// <summary>Repeats at its edges, and has mipmaps.</summary>
    Surface,

    /// <summary>A normal map with the gloss of the surface.</summary>
    NormalMap,

    /// <summary>A sprite sheet: has mipmaps, and does not repeat.</summary>
    SpriteSheet,

    /// <summary>Neither has mipmaps nor repeats.</summary>
    LightMap,
}
