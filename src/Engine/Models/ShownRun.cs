namespace Morvane.Engine;

/// <summary>Triangles of a figure that are drawn in one go: neither hidden nor of another surface.</summary>
public readonly record struct ShownRun(int Surface, int FirstIndex, int IndexCount);
