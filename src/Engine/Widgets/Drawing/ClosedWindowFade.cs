using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>
/// Fades out a window that has just closed. Its objects are already gone, so the quads of the last frame are drawn
/// again, from the window's backdrop upwards.
/// </summary>
sealed class ClosedWindowFade
{
    const float Seconds = 0.12f;

    readonly record struct SavedBatch(object Texture, WidgetClip Clip, int End);

    readonly List<SavedBatch> savedBatches = [];
    WidgetVertex[] vertices = [];
    float startTime;

    float Alpha => 1 - (Clock.RealTime - startTime) / Seconds;

    /// <param name="first">The batch of its backdrop, and the first vertex of that batch.</param>
    public void Start((int Batch, int Vertex) first, ReadOnlySpan<WidgetVertex> drawnVertices,
        ReadOnlySpan<WidgetFrame.Batch> batches, ReadOnlySpan<WidgetClip> clips)
    {
        startTime = Clock.RealTime;
        vertices = drawnVertices[first.Vertex..].ToArray();
        savedBatches.Clear();
        foreach (ref readonly var batch in batches[first.Batch..])
            savedBatches.Add(new SavedBatch(batch.Texture, clips[batch.Clip], batch.End - first.Vertex));
    }

    /// <summary>Adds the fading window on top of a frame.</summary>
    public void AddTo(WidgetFrame frame)
    {
        if (savedBatches.Count == 0)
            return;
        if (Alpha <= 0)
        {
            savedBatches.Clear();
            return;
        }
        int start = 0;
        foreach (ref readonly var batch in CollectionsMarshal.AsSpan(savedBatches))
        {
            // Batches without quads are scene components that drew themselves. They no longer exist.
            if (batch.End > start)
                frame.Add(batch.Texture, batch.Clip, vertices.AsSpan(start..batch.End), Alpha);
            start = batch.End;
        }
    }
}
