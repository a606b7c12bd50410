using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>The quads of all transparent effects, built on the CPU and uploaded in one call.</summary>
sealed unsafe class ParticleBatch
{
    /// <summary>The indices have 16 bits, which is enough for the corners of 16,384 quads.</summary>
    const int MaxQuads = 16_000;

    struct ParticleVertex
    {
        public Vector3 Position;

        /// <summary>Texture coordinates in the current frame of the sprite sheet, and in the next one.</summary>
        public Vector4 Frames;

        /// <summary>How far the next frame is blended in, and how much the colour glows instead of covering.</summary>
        public Vector2 Blend;

        public Vector4 Colour;
    }

    /// <summary>The fields of a vertex: location in the shader, number of floats, and offset in floats.</summary>
    static readonly (uint Location, int Count, int Offset)[] attributes = [(0, 3, 0), (1, 4, 3), (2, 2, 7), (3, 4, 9)];

    readonly ParticleVertex[] corners = new ParticleVertex[MaxQuads * 4];
    readonly uint array = Gl.GenVertexArray(), buffer = Gl.GenBuffer();

    /// <summary>Number of quads so far.</summary>
    public int QuadCount { get; private set; }

    public ParticleBatch()
    {
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, buffer);
        foreach (var (location, count, offset) in attributes)
        {
            Gl.VertexAttribPointer(location, count, Gl.Float, 0, sizeof(ParticleVertex), (void*)(offset * sizeof(float)));
            Gl.EnableVertexAttribArray(location);
        }
        ReadOnlySpan<byte> triangleCorners = [0, 1, 2, 0, 2, 3];            // each quad consists of two triangles
        var indices = new ushort[MaxQuads * 6];
        for (int i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + triangleCorners[i % 6]);
        Gl.BindBuffer(Gl.ElementArrayBuffer, Gl.GenBuffer());
        fixed (ushort* first = indices)
            Gl.BufferData(Gl.ElementArrayBuffer, indices.Length * sizeof(ushort), first, Gl.StaticDraw);
        Gl.BindVertexArray(0);
    }

    public void Clear() => QuadCount = 0;

    /// <summary>
    /// Adds a quad by its centre and two half edges. The frames are left, top, width and height on the texture.
    /// </summary>
    public void Add(Vector3 center, Vector3 right, Vector3 up, Vector4 frame, Vector4 nextFrame, float blend, float glow, Vector4 colour)
    {
        if (QuadCount == MaxQuads)
            return;
        for (int corner = 0; corner < 4; corner++)
        {
            float x = corner is 1 or 2 ? 1 : 0, y = corner is 2 or 3 ? 1 : 0;
            corners[QuadCount * 4 + corner] = new ParticleVertex
            {
                Position = center + right * (2 * x - 1) + up * (2 * y - 1),
                Frames = new Vector4(frame.X + x * frame.Z, frame.Y + (1 - y) * frame.W, nextFrame.X + x * nextFrame.Z, nextFrame.Y + (1 - y) * nextFrame.W),
                Blend = new Vector2(blend, glow), Colour = colour,
            };
        }
        QuadCount++;
    }

    /// <summary>Adds a quad by its four corners.</summary>
    public void Add(ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector2> textureCoordinates, ReadOnlySpan<Vector4> colours, float glow)
    {
        if (QuadCount == MaxQuads)
            return;
        for (int corner = 0; corner < 4; corner++)
            corners[QuadCount * 4 + corner] = new ParticleVertex
            {
                Position = positions[corner], Frames = new Vector4(textureCoordinates[corner], textureCoordinates[corner].X, textureCoordinates[corner].Y),
                Blend = new Vector2(0, glow), Colour = colours[corner],
            };
        QuadCount++;
    }

    /// <summary>Uploads all quads and binds them for drawing.</summary>
    public void Upload()
    {
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, buffer);
        fixed (ParticleVertex* first = corners)
            Gl.BufferData(Gl.ArrayBuffer, QuadCount * 4 * sizeof(ParticleVertex), first, Gl.StreamDraw);
    }

    public void Draw(int first, int count, DrawCounter counter)
    {
        Gl.DrawElements(Gl.Triangles, count * 6, Gl.UnsignedShort, (void*)(first * 6 * sizeof(ushort)));
        counter.Add(count * 2);
    }
}
