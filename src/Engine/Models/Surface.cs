namespace Morvane.Engine;

/// <summary>The triangles of one material, with all parts that share its vertices.</summary>
public sealed record Surface(string Name, string Material, TextureSource? Colour, TextureSource? Normal,
    Vertex[] Vertices, ushort[] Indices, SurfacePart[] Parts);
