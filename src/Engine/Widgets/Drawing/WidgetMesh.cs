using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>A corner of a quad as the graphics card gets it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct WidgetVertex
{
    public Vector2 Place;

    /// <summary>Share of the picture's width and height, from its upper left corner.</summary>
    public Vector2 Picture;

    /// <summary>Red, green, blue and alpha in bytes, multiplied.</summary>
    public uint Colour;

    /// <summary>How much of the colour is taken away.</summary>
    public float Grey;
}

/// <summary>What a widget has painted: quads in its own space, four corners each. They stay until it changes.</summary>
sealed class WidgetMesh
{
    /// <summary>Quads that show parts of one picture, up to but not including a vertex.</summary>
    public record struct Run(object Picture, int Era, int End);

    WidgetVertex[] vertices = [];
    readonly List<Run> runs = [];

    public int Count { get; private set; }

    public ReadOnlySpan<WidgetVertex> Vertices => vertices.AsSpan(0, Count);

    public ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(runs);

    /// <summary>False once a sheet that it shows was wiped.</summary>
    public bool IsThere
    {
        get
        {
            foreach (ref readonly var run in Runs)
                if (run.Picture is Sheet sheet && sheet.Era != run.Era)
                    return false;
            return true;
        }
    }

    public void Clear()
    {
        Count = 0;
        runs.Clear();
    }

    /// <summary>Four corners to fill in, one after the other around the quad.</summary>
    public Span<WidgetVertex> Add(object picture)
    {
        if (vertices.Length < Count + 4)
            Array.Resize(ref vertices, Math.Max(16, vertices.Length * 2));
        Count += 4;
        int era = picture is Sheet sheet ? sheet.Era : 0;
        if (runs.Count > 0 && ReferenceEquals(runs[^1].Picture, picture))
            runs[^1] = new Run(picture, era, Count);
        else
            runs.Add(new Run(picture, era, Count));
        return vertices.AsSpan(Count - 4, 4);
    }
}
