using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// A surface of a battle place. Its triangles are grouped into blocks by position, so
/// that blocks outside the view are not drawn.
/// </summary>
sealed unsafe class PlaceSurface
{
    /// <summary>Width and depth of a block in metres.</summary>
    const float BlockSize = 9;

    /// <summary>Surfaces with fewer triangles are a single block.</summary>
    const int MinTrianglesForBlocks = 250;

    /// <summary>Triangles that are drawn together: a range of the indices, and the corners of its bounding box.</summary>
    readonly record struct Block(int FirstIndex, int IndexCount, Vector3 Low, Vector3 High);

    readonly Block[] blocks;

    /// <summary>The visible runs of blocks: number of indices, and offset in the index buffer in bytes.</summary>
    readonly int[] runIndexCounts;
    readonly nint[] runByteOffsets;

    readonly SurfaceBuffer buffer;
    int runCount, visibleTriangles;

    public bool IsVisible => runCount > 0;

    public GpuTexture? Colour => buffer.Colour;
    public GpuTexture? Normal => buffer.Normal;

    public PlaceSurface(Surface surface, MeshStore meshes)
    {
        var indices = (ushort[])surface.Indices.Clone();
        blocks = indices.Length / 3 < MinTrianglesForBlocks
            ? [MakeBlock(surface.Vertices, indices, 0, indices.Length)]
            : SplitIntoBlocks(surface.Vertices, indices);
        (runIndexCounts, runByteOffsets) = (new int[blocks.Length], new nint[blocks.Length]);
        buffer = new SurfaceBuffer(surface, indices, meshes);
    }

    static Block[] SplitIntoBlocks(Vertex[] vertices, ushort[] indices)
    {
        var triangles = new (long Block, int First)[indices.Length / 3];
        for (int i = 0; i < triangles.Length; i++)
        {
            var center = (vertices[indices[i * 3]].Position + vertices[indices[i * 3 + 1]].Position + vertices[indices[i * 3 + 2]].Position) / 3;
            // One number for each square of the ground, so that sorting groups the triangles by square.
            triangles[i] = ((long)MathF.Floor(center.Z / BlockSize) * 100_000 + (long)MathF.Floor(center.X / BlockSize), i * 3);
        }
        Array.Sort(triangles);
        var unsorted = (ushort[])indices.Clone();
        var blocks = new List<Block>();
        for (int i = 0, first = 0; i < triangles.Length; i++)
        {
            Array.Copy(unsorted, triangles[i].First, indices, i * 3, 3);
            if (i + 1 < triangles.Length && triangles[i + 1].Block == triangles[i].Block)
                continue;
            blocks.Add(MakeBlock(vertices, indices, first, (i + 1) * 3 - first));
            first = (i + 1) * 3;
        }
        return [.. blocks];
    }

    static Block MakeBlock(Vertex[] vertices, ushort[] indices, int first, int count)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ushort index in indices.AsSpan(first, count))
            (low, high) = (Vector3.Min(low, vertices[index].Position), Vector3.Max(high, vertices[index].Position));
        return new Block(first, count, low, high);
    }

    /// <summary>Finds the visible blocks, and joins adjacent ones into one run.</summary>
    public void FindVisible(CameraView view)
    {
        (runCount, visibleTriangles) = (0, 0);
        int end = -1;
        foreach (var block in blocks)
        {
            if (!view.Sees(block.Low, block.High))
                continue;
            if (block.FirstIndex == end)
                runIndexCounts[runCount - 1] += block.IndexCount;
            else
                (runByteOffsets[runCount], runIndexCounts[runCount++]) = (block.FirstIndex * sizeof(ushort), block.IndexCount);
            end = block.FirstIndex + block.IndexCount;
            visibleTriangles += block.IndexCount / 3;
        }
    }

    /// <summary>Draws the visible blocks, all runs in one call.</summary>
    public void Draw(DrawCounter counter)
    {
        if (!IsVisible)
            return;
        buffer.Bind();
        fixed (int* firstCount = runIndexCounts)
        fixed (nint* firstStart = runByteOffsets)
            Gl.MultiDrawElements(Gl.Triangles, firstCount, Gl.UnsignedShort, (void**)firstStart, runCount);
        counter.Add(visibleTriangles);
    }

    /// <summary>Draws the whole surface without culling, because it may have been moved.</summary>
    public void DrawWhole(DrawCounter counter)
    {
        buffer.Bind();
        SurfaceBuffer.Draw(0, blocks[^1].FirstIndex + blocks[^1].IndexCount, counter);
    }
}
