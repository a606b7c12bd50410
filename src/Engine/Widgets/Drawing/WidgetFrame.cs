using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>The interface as quads in window pixels, with y up, ready for the GPU.</summary>
sealed class WidgetFrame
{
    /// <summary>
    /// Consecutive quads with the same image and clip; the end is the vertex after the last. A batch without
    /// quads is a scene component that draws itself.
    /// </summary>
    public record struct Batch(object Texture, int Clip, int End);

    readonly ClosedWindowFade closedWindow = new();

    /// <summary>The first batch and vertex of each window, for this frame and the last.</summary>
    List<(Backdrop Backdrop, int Batch, int Vertex)> windows = [], lastWindows = [];
    List<Batch> batches = [], lastBatches = [];
    WidgetVertex[] vertices = new WidgetVertex[4096], lastVertices = new WidgetVertex[4096];
    readonly List<WidgetClip> lastClips = [];
    int vertexCount, lastVertexCount;

    public ReadOnlySpan<WidgetVertex> Vertices => vertices.AsSpan(0, vertexCount);

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    public ReadOnlySpan<WidgetClip> Clips => WidgetList.Current.Clips;

    public void Build()
    {
        KeepPreviousFrame();
        var list = WidgetList.Current;
        list.Rebuild();
        float fullDensity = UiRoot.WindowSize.Y / UiRoot.Height;
        for (int index = 0; index < list.Count; index++)
        {
            ref readonly var element = ref list[index];
            if (element.Widget is not { } widget)
                batches.Add(new Batch(element.SceneComponent!, element.Clip, vertexCount));
            else if (IsInView(widget, element.ToPixels, list.Clips[element.Clip]))
                Add(widget, element, fullDensity);
        }
        FadeClosedWindows();
    }

    void KeepPreviousFrame()
    {
        (windows, lastWindows) = (lastWindows, windows);
        (batches, lastBatches) = (lastBatches, batches);
        (vertices, lastVertices) = (lastVertices, vertices);
        (vertexCount, lastVertexCount) = (0, vertexCount);
        windows.Clear();
        batches.Clear();
    }

    void FadeClosedWindows()
    {
        foreach (var (backdrop, batch, vertex) in lastWindows)
            if (!IsOpen(backdrop))
            {
                closedWindow.Start((batch, vertex), lastVertices.AsSpan(0, lastVertexCount),
                    CollectionsMarshal.AsSpan(lastBatches), CollectionsMarshal.AsSpan(lastClips));
                break;
            }
        closedWindow.AddTo(this);
        lastClips.Clear();
        lastClips.AddRange(Clips);
    }

    bool IsOpen(Backdrop backdrop)
    {
        foreach (var window in windows)
            if (ReferenceEquals(window.Backdrop, backdrop))
                return true;
        return false;
    }

    /// <summary>Adds quads that are already in window pixels.</summary>
    public void Add(object texture, in WidgetClip clip, ReadOnlySpan<WidgetVertex> quads, float alpha)
    {
        EnsureCapacity(quads.Length);
        if (texture is DynamicAtlas atlas)
            atlas.LastUsedFrame = Clock.Frame;
        TransformVertices(quads, vertices.AsSpan(vertexCount), Matrix3x2.Identity, alpha);
        vertexCount += quads.Length;
        batches.Add(new Batch(texture, WidgetList.Current.Add(clip), vertexCount));
    }

    void EnsureCapacity(int added)
    {
        if (vertices.Length < vertexCount + added)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + added));
    }

    static bool IsInView(Widget widget, Matrix3x2 matrix, in WidgetClip clip)
    {
        var size = widget.Size;
        var center = Vector2.Transform((new Vector2(0.5f) - widget.Pivot.ToFraction()) * size, matrix);
        var half = size / 2 + new Vector2(widget.PaintMargin);
        var extents = new Vector2(
            MathF.Abs(half.X * matrix.M11) + MathF.Abs(half.Y * matrix.M21), MathF.Abs(half.X * matrix.M12) + MathF.Abs(half.Y * matrix.M22));
        return clip.Intersects(center - extents, center + extents);
    }

    void Add(Widget widget, in WidgetList.VisibleElement element, float fullDensity)
    {
        var matrix = element.ToPixels;
        bool isPixelExact = widget.UpdateMesh(new Vector2(matrix.M21, matrix.M22).Length(), fullDensity);
        var mesh = widget.Mesh;
        if (mesh.VertexCount == 0)
            return;
        // The corners of widgets at rest are on whole pixels, which keeps text sharp.
        if (isPixelExact && MathF.Abs(matrix.M12) + MathF.Abs(matrix.M21) < 1e-4f)
            (matrix.M31, matrix.M32) = (Snap(matrix.M31 - mesh.Pivot.X) + mesh.Pivot.X, Snap(matrix.M32 + mesh.Pivot.Y) - mesh.Pivot.Y);

        if (widget is Backdrop backdrop)
            windows.Add((backdrop, batches.Count, vertexCount));
        EnsureCapacity(mesh.VertexCount);
        TransformVertices(mesh.Vertices, vertices.AsSpan(vertexCount), matrix, element.Alpha);
        foreach (ref readonly var run in mesh.Runs)
        {
            if (run.Texture is DynamicAtlas atlas)
                atlas.LastUsedFrame = Clock.Frame;
            int end = vertexCount + run.End;
            if (batches.Count > 0 && batches[^1].Clip == element.Clip && widget is not Backdrop && ReferenceEquals(batches[^1].Texture, run.Texture))
                batches[^1] = new Batch(run.Texture, element.Clip, end);
            else
                batches.Add(new Batch(run.Texture, element.Clip, end));
        }
        vertexCount += mesh.VertexCount;
    }

    /// <summary>
    /// Rounds to whole pixels. Corners of centred widgets are often on half a pixel, and are always rounded up,
    /// although floating-point positions are not exact.
    /// </summary>
    static float Snap(float pixels) => MathF.Floor(pixels + 0.51f);

    /// <summary>
    /// Returns the matrix from world space to normalised window coordinates (-1 to 1), for components that draw themselves.
    /// </summary>
    public static Matrix4x4 ToWindow(Component component)
    {
        var (origin, scale) = UiRoot.Of(component.Transform)!.View;
        var half = UiRoot.WindowSize / 2;
        return Matrix4x4.CreateScale(scale / half.X, scale / half.Y, 0) * Matrix4x4.CreateTranslation(origin.X / half.X - 1, origin.Y / half.Y - 1, 0);
    }

    static void TransformVertices(ReadOnlySpan<WidgetVertex> from, Span<WidgetVertex> to, Matrix3x2 matrix, float alpha)
    {
        var (x, y, offset) = (new Vector2(matrix.M11, matrix.M12), new Vector2(matrix.M21, matrix.M22), new Vector2(matrix.M31, matrix.M32));
        uint alpha256 = (uint)(alpha * 256);
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var corner = ref from[i];
            to[i] = corner with { Position = x * corner.Position.X + y * corner.Position.Y + offset, Colour = MultiplyAlpha(corner.Colour, alpha256) };
        }
    }

    /// <summary>Multiplies all four channels of a colour by a fraction of 256, two at a time.</summary>
    static uint MultiplyAlpha(uint colour, uint alpha256) => alpha256 >= 256 ? colour
        : ((colour & 0xFF00FF) * alpha256 >> 8 & 0xFF00FF) | ((colour >> 8 & 0xFF00FF) * alpha256 & 0xFF00FF00);
}
