using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>One vertex, in the format of the graphics card. Scenes use Light, figures use Joints.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>Texture coordinates: in the colour and normal map, and in the light map.</summary>
    public Vector2 TextureCoordinates, LightMapCoordinates;
    public uint Light;
    public uint Joints;
    public uint Weights;
}
