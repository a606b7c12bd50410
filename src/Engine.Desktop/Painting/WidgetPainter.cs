using System.Numerics;
using System.Runtime.CompilerServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// Draws the interface over the scene, in as few draw calls as its textures and clips allow. Effects among the
/// widgets are drawn by the scene's painter.
/// </summary>
sealed unsafe class WidgetPainter(ScenePainter scene)
{
    const int MaxQuads = 16_384;

    readonly WidgetFrame frame = new();
    readonly WidgetTextures textures = new(scene);
    readonly ShaderProgram program = new("#version 330\n", "widget.vert", "widget.frag");
    uint vertexArray, vertexBuffer;

    public void Draw(int width, int height)
    {
        textures.DeleteUnused();
        textures.UploadPrepared();
        frame.Build();
        if (frame.Batches.IsEmpty)
            return;
        if (vertexArray == 0)
            MakeBuffers();
        StartDrawing(width, height);
        fixed (WidgetVertex* first = frame.Vertices)
            Gl.BufferData(Gl.ArrayBuffer, frame.Vertices.Length * Unsafe.SizeOf<WidgetVertex>(), first, Gl.StreamDraw);
        DrawBatches(width, height);
        Gl.RestoreLibraryState();
    }

    void MakeBuffers()
    {
        vertexArray = Gl.GenVertexArray();
        Gl.BindVertexArray(vertexArray);
        vertexBuffer = Gl.GenBuffer();
        Gl.BindBuffer(Gl.ArrayBuffer, vertexBuffer);
        int size = Unsafe.SizeOf<WidgetVertex>();
        // The fields of WidgetVertex: position, texture coordinates, colour, grey.
        SetAttribute(0, 2, Gl.Float, false, size, 0);
        SetAttribute(1, 2, Gl.Float, false, size, 8);
        SetAttribute(2, 4, Gl.UnsignedByte, true, size, 16);
        SetAttribute(3, 1, Gl.Float, false, size, 20);

        // Two triangles for each quad, with the corners 0, 1, 2 and 2, 3, 0. They are the same in every frame.
        Gl.BindBuffer(Gl.ElementArrayBuffer, Gl.GenBuffer());
        var indices = new uint[MaxQuads * 6];
        for (int i = 0; i < indices.Length; i++)
            indices[i] = (uint)(i / 6 * 4 + (i % 6) switch { 0 or 5 => 0, 1 => 1, 4 => 3, _ => 2 });
        fixed (uint* first = indices)
            Gl.BufferData(Gl.ElementArrayBuffer, indices.Length * sizeof(uint), first, Gl.StaticDraw);
    }

    static void SetAttribute(uint location, int count, uint type, bool isNormalized, int size, int offset)
    {
        Gl.EnableVertexAttribArray(location);
        Gl.VertexAttribPointer(location, count, type, isNormalized ? (byte)1 : (byte)0, size, (void*)offset);
    }

    void StartDrawing(int width, int height)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.Viewport(0, 0, width, height);
        Gl.BindVertexArray(vertexArray);
        Gl.BindBuffer(Gl.ArrayBuffer, vertexBuffer);
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.CullFaces);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.One, Gl.OneMinusSrcAlpha);
        program.Use();
        program.Set(Uniform.ViewportSize, new Vector2(width, height));
    }

    void DrawBatches(int width, int height)
    {
        int from = 0, clip = -1;
        object? lastTexture = null;
        uint textureId = 0;
        foreach (ref readonly var batch in frame.Batches)
        {
            int to = Math.Min(batch.End, MaxQuads * 4);
            if (batch.Texture is not Texture widgetTexture)
            {
                DrawWithoutTexture(batch.Texture, from);
                StartDrawing(width, height);
                (lastTexture, clip, from) = (null, -1, to);
                continue;
            }
            if (!ReferenceEquals(lastTexture, widgetTexture))
            {
                textureId = textures.Get(widgetTexture);
                program.Bind(Uniform.SourceTexture, 0, textureId);
            }
            if (clip != batch.Clip)
                SetClip(frame.Clips[batch.Clip]);
            (lastTexture, clip) = (widgetTexture, batch.Clip);
            if (textureId != 0 && to > from)
                Gl.DrawElements(Gl.Triangles, (to - from) / 4 * 6, Gl.UnsignedInt, (void*)(from / 4 * 6 * sizeof(uint)));
            from = to;
        }
    }

    void DrawWithoutTexture(object source, int vertex)
    {
        if (source is Component component)
            scene.DrawInInterface(component, WidgetFrame.ToWindow(component));
        else
            scene.DrawBackdrop((frame.Vertices[vertex].Colour >> 24) / 255f);
    }

    void SetClip(in WidgetClip clip)
    {
        var toUnit = clip.ToUnit;
        program.Set(Uniform.ClipMatrix, new Vector4(toUnit.M11, toUnit.M12, toUnit.M21, toUnit.M22));
        program.Set(Uniform.ClipOffset, new Vector2(toUnit.M31, toUnit.M32));
        program.Set(Uniform.ClipHardness, clip.Hardness);
    }
}
