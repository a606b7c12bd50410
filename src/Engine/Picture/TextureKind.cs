namespace Morvane.Engine;

/// <summary>What a picture of the scene is for, which says how it lies on the graphics card.</summary>
enum TextureKind
{
    /// <summary>Repeats over its edges and has smaller copies for the distance.</summary>
    Surface,

    /// <summary>Slopes and gloss of a surface.</summary>
    Relief,

    /// <summary>Has smaller copies and ends at its edges.</summary>
    Sheet,

    /// <summary>Only itself, up to its edges.</summary>
    LightMap,
}
