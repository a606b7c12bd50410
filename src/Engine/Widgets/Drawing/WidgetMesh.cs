using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>A corner of a quad, in the vertex format of the GPU.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct WidgetVertex
{
    public Vector2 Position;

    /// <summary>Texture coordinates, 0 to 1 from the top left corner of the image.</summary>
    public Vector2 TextureCoordinates;

    /// <summary>Red, green, blue and alpha as bytes, premultiplied.</summary>
    public uint Colour;

    /// <summary>How much the colour is desaturated, 0 to 1.</summary>
    public float Grey;
}

/// <summary>
/// The quads that a widget has drawn, in its local space, with four vertices each. They are cached until it changes.
/// </summary>
sealed class WidgetMesh
{
    /// <summary>Consecutive quads with the same image.</summary>
    /// <param name="Texture">A <see cref="Engine.Texture"/>, or <see cref="Backdrop.Marker"/>.</param>
    /// <param name="Generation">The generation of a <see cref="DynamicAtlas"/> when the quads were added; else 0.</param>
    /// <param name="End">Index of the vertex after the last one.</param>
    public record struct Run(object Texture, int Generation, int End);

    WidgetVertex[] vertices = [];
    readonly List<Run> runs = [];

    /// <summary>Distance from the top left corner to the pivot, in pixels.</summary>
    public Vector2 Pivot { get; set; }

    public int VertexCount { get; private set; }

    public ReadOnlySpan<WidgetVertex> Vertices => vertices.AsSpan(0, VertexCount);

    public ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(runs);

    /// <summary>False once an atlas that the mesh uses has been cleared.</summary>
    public bool IsValid
    {
        get
        {
            foreach (ref readonly var run in Runs)
                if (run.Texture is DynamicAtlas atlas && atlas.Generation != run.Generation)
                    return false;
            return true;
        }
    }

    public void Clear()
    {
        VertexCount = 0;
        runs.Clear();
    }

    /// <summary>Adds a quad. Returns its four vertices to fill in, in order around the quad.</summary>
    public Span<WidgetVertex> Add(object texture)
    {
        if (vertices.Length < VertexCount + 4)
            Array.Resize(ref vertices, Math.Max(16, vertices.Length * 2));
        VertexCount += 4;
        int generation = texture is DynamicAtlas atlas ? atlas.Generation : 0;
        if (runs.Count > 0 && ReferenceEquals(runs[^1].Texture, texture))
            runs[^1] = new Run(texture, generation, VertexCount);
        else
            runs.Add(new Run(texture, generation, VertexCount));
        return vertices.AsSpan(VertexCount - 4, 4);
    }
}
