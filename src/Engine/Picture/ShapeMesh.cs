using System.Numerics;

namespace Morvane.Engine;

/// <summary>Triangles made by code. Call <see cref="Changed"/> after a change of what the arrays hold.</summary>
public sealed class ShapeMesh
{
    public Vector3[] Places { get; set; } = [];

    /// <summary>Places on the picture, from its upper left corner; as many as places, or none.</summary>
    public Vector2[] Pictures { get; set; } = [];

    /// <summary>Colours of the corners; as many as places, or none for white.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Three a triangle.</summary>
    public ushort[] Indices { get; set; } = [];

    public int Version { get; private set; }

    public void Changed() => Version++;
}
