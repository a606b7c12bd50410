namespace Morvane.Engine.Desktop.Painting;

/// <summary>What one frame costs the graphics card.</summary>
sealed class DrawCount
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
