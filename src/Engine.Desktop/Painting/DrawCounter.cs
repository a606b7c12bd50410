namespace Morvane.Engine.Desktop.Painting;

/// <summary>Counts the draw calls and triangles of one frame.</summary>
sealed class DrawCounter
{
    public int Draws { get; private set; }
    public int Triangles { get; private set; }

    public void Add(int triangles)
    {
        Draws++;
        Triangles += triangles;
    }

    public void Clear() => (Draws, Triangles) = (0, 0);
}
