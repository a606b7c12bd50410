namespace Morvane.Engine;

/// <summary>A range of triangles that can be shown or hidden: a limb, or the whole surface.</summary>
public sealed record SurfacePart(string Name, int FirstIndex, int IndexCount);
