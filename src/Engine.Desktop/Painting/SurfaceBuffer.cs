using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// The triangles of a surface on the graphics card. They are deleted after the surface has been garbage-collected.
/// </summary>
sealed unsafe class SurfaceBuffer
{
    static readonly (uint Location, int Count, uint Type, byte Normalized, string Field)[] attributes =
    [
        (0, 3, Gl.Float, 0, nameof(Vertex.Position)), (1, 3, Gl.Float, 0, nameof(Vertex.Normal)),
        (2, 2, Gl.Float, 0, nameof(Vertex.TextureCoordinates)), (3, 2, Gl.Float, 0, nameof(Vertex.LightMapCoordinates)),
        (4, 4, Gl.UnsignedByte, 1, nameof(Vertex.Light)), (5, 4, Gl.UnsignedByte, 0, nameof(Vertex.Joints)),
        (6, 4, Gl.UnsignedByte, 1, nameof(Vertex.Weights)),
    ];

    readonly MeshStore store;
    readonly uint array, vertices, indices;

    public GpuTexture? Colour { get; }
    public GpuTexture? Normal { get; }

    public SurfaceBuffer(Surface surface, ReadOnlySpan<ushort> order, MeshStore store)
    {
        this.store = store;
        Colour = surface.Colour == null ? null : store.Textures.Get(surface.Colour, TextureKind.Surface);
        Normal = surface.Normal == null ? null : store.Textures.Get(surface.Normal, TextureKind.NormalMap);
        (array, vertices, indices) = (Gl.GenVertexArray(), Gl.GenBuffer(), Gl.GenBuffer());
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, vertices);
        fixed (Vertex* first = surface.Vertices)
            Gl.BufferData(Gl.ArrayBuffer, surface.Vertices.Length * sizeof(Vertex), first, Gl.StaticDraw);
        foreach (var (location, count, type, normalized, field) in attributes)
        {
            Gl.VertexAttribPointer(location, count, type, normalized, sizeof(Vertex), (void*)Marshal.OffsetOf<Vertex>(field));
            Gl.EnableVertexAttribArray(location);
        }
        Gl.BindBuffer(Gl.ElementArrayBuffer, indices);
        fixed (ushort* first = order)
            Gl.BufferData(Gl.ElementArrayBuffer, order.Length * sizeof(ushort), first, Gl.StaticDraw);
        Gl.BindVertexArray(0);
    }

    ~SurfaceBuffer() => store.DeleteLater(array, vertices, indices);

    public void Bind() => Gl.BindVertexArray(array);

    public static void Draw(int firstIndex, int count, DrawCounter counter)
    {
        Gl.DrawElements(Gl.Triangles, count, Gl.UnsignedShort, (void*)(firstIndex * sizeof(ushort)));
        counter.Add(count / 3);
    }
}
