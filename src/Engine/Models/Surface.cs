namespace Morvane.Engine;

/// <summary>The triangles of one material, with all parts that share its vertices.</summary>
public sealed record Surface(string Name, string Material, PictureSource? Colour, PictureSource? Normal,
    Vertex[] Vertices, ushort[] Indices, Part[] Parts);
