namespace Morvane.Engine;

/// <summary>A range of triangles of a figure that is drawn in one call: all of one surface, and none of them hidden.</summary>
public readonly record struct VisibleRange(int Surface, int FirstIndex, int IndexCount);
