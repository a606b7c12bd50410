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
    public record struct Batch(object Picture, int Clip, int End);

    readonly ClosedWindowFade leaving = new();

    /// <summary>The first batch and vertex of each window, for this frame and the last.</summary>
    List<(Backdrop Ground, int Batch, int Vertex)> windows = [], lastWindows = [];
    List<Batch> batches = [], lastBatches = [];
    WidgetVertex[] vertices = new WidgetVertex[4096], lastVertices = new WidgetVertex[4096];
    readonly List<WidgetClip> lastClips = [];
    int count, lastCount;

    public ReadOnlySpan<WidgetVertex> Vertices => vertices.AsSpan(0, count);

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    public ReadOnlySpan<WidgetClip> Clips => WidgetList.Current.Clips;

    public void Build()
    {
        KeepPreviousFrame();
        var list = WidgetList.Current;
        list.Gather();
        float full = UiRoot.Pixels.Y / UiRoot.Height;
        for (int index = 0; index < list.Count; index++)
        {
            ref readonly var shown = ref list[index];
            if (shown.Widget is not { } widget)
                batches.Add(new Batch(shown.Thing!, shown.Clip, count));
            else if (IsInView(widget, shown.ToPixels, list.Clips[shown.Clip]))
                Add(widget, shown, full);
        }
        FadeClosedWindows();
    }

    void KeepPreviousFrame()
    {
        (windows, lastWindows) = (lastWindows, windows);
        (batches, lastBatches) = (lastBatches, batches);
        (vertices, lastVertices) = (lastVertices, vertices);
        (count, lastCount) = (0, count);
        windows.Clear();
        batches.Clear();
    }

    void FadeClosedWindows()
    {
        foreach (var (ground, batch, vertex) in lastWindows)
            if (!IsOpen(ground))
            {
                leaving.Start((batch, vertex), lastVertices.AsSpan(0, lastCount), CollectionsMarshal.AsSpan(lastBatches), CollectionsMarshal.AsSpan(lastClips));
                break;
            }
        leaving.Fade(this);
        lastClips.Clear();
        lastClips.AddRange(Clips);
    }

    bool IsOpen(Backdrop ground)
    {
        foreach (var window in windows)
            if (ReferenceEquals(window.Ground, ground))
                return true;
        return false;
    }

    /// <summary>Adds quads that are already in window pixels.</summary>
    public void Add(object picture, in WidgetClip clip, ReadOnlySpan<WidgetVertex> quads, float alpha)
    {
        MakeRoom(quads.Length);
        if (picture is DynamicAtlas atlas)
            atlas.LastUsed = Clock.Frame;
        Place(quads, vertices.AsSpan(count), Matrix3x2.Identity, alpha);
        count += quads.Length;
        batches.Add(new Batch(picture, WidgetList.Current.Add(clip), count));
    }

    void MakeRoom(int more)
    {
        if (vertices.Length < count + more)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, count + more));
    }

    static bool IsInView(Widget widget, Matrix3x2 matrix, in WidgetClip clip)
    {
        var size = widget.Size;
        var middle = Vector2.Transform((new Vector2(0.5f) - widget.Pivot.ToFraction()) * size, matrix);
        var half = size / 2 + new Vector2(widget.Reach);
        var reach = new Vector2(
            MathF.Abs(half.X * matrix.M11) + MathF.Abs(half.Y * matrix.M21), MathF.Abs(half.X * matrix.M12) + MathF.Abs(half.Y * matrix.M22));
        return clip.Touches(middle - reach, middle + reach);
    }

    void Add(Widget widget, in WidgetList.Shown shown, float full)
    {
        var matrix = shown.ToPixels;
        bool fits = widget.Prepare(new Vector2(matrix.M21, matrix.M22).Length(), full);
        var mesh = widget.Mesh;
        if (mesh.Count == 0)
            return;
        // Widgets at rest are aligned to whole pixels, which keeps text sharp.
        if (fits && MathF.Abs(matrix.M12) + MathF.Abs(matrix.M21) < 1e-4f)
            (matrix.M31, matrix.M32) = (MathF.Round(matrix.M31), MathF.Round(matrix.M32));

        if (widget is Backdrop ground)
            windows.Add((ground, batches.Count, count));
        MakeRoom(mesh.Count);
        Place(mesh.Vertices, vertices.AsSpan(count), matrix, shown.Alpha);
        foreach (ref readonly var run in mesh.Runs)
        {
            if (run.Picture is DynamicAtlas atlas)
                atlas.LastUsed = Clock.Frame;
            int end = count + run.End;
            if (batches.Count > 0 && batches[^1].Clip == shown.Clip && widget is not Backdrop && ReferenceEquals(batches[^1].Picture, run.Picture))
                batches[^1] = new Batch(run.Picture, shown.Clip, end);
            else
                batches.Add(new Batch(run.Picture, shown.Clip, end));
        }
        count += mesh.Count;
    }

    /// <summary>
    /// Returns the matrix from world space to normalised window coordinates (-1 to 1), for components that draw themselves.
    /// </summary>
    public static Matrix4x4 ToWindow(Component thing)
    {
        var (origin, scale) = UiRoot.Of(thing.Transform)!.View;
        var half = UiRoot.Pixels / 2;
        return Matrix4x4.CreateScale(scale / half.X, scale / half.Y, 0) * Matrix4x4.CreateTranslation(origin.X / half.X - 1, origin.Y / half.Y - 1, 0);
    }

    static void Place(ReadOnlySpan<WidgetVertex> from, Span<WidgetVertex> to, Matrix3x2 matrix, float alpha)
    {
        var (x, y, shift) = (new Vector2(matrix.M11, matrix.M12), new Vector2(matrix.M21, matrix.M22), new Vector2(matrix.M31, matrix.M32));
        uint share = (uint)(alpha * 256);
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var corner = ref from[i];
            to[i] = corner with { Place = x * corner.Place.X + y * corner.Place.Y + shift, Colour = Fade(corner.Colour, share) };
        }
    }

    /// <summary>Multiplies all four channels of a colour by a fraction of 256, two at a time.</summary>
    static uint Fade(uint colour, uint share) => share >= 256 ? colour
        : ((colour & 0xFF00FF) * share >> 8 & 0xFF00FF) | ((colour >> 8 & 0xFF00FF) * share & 0xFF00FF00);
}
