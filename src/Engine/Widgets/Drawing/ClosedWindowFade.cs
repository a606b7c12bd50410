using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>
/// Fades out a window that has just closed. Its objects are already gone, so the quads of the last frame are drawn
/// again, from the window's backdrop upwards.
/// </summary>
sealed class ClosedWindowFade
{
    const float Seconds = 0.12f;

    readonly record struct Piece(object Picture, WidgetClip Clip, int End);

    readonly List<Piece> pieces = [];
    WidgetVertex[] vertices = [];
    float since;

    float Share => 1 - (Clock.RealTime - since) / Seconds;

    /// <param name="first">The batch of its backdrop, and the first vertex of that batch.</param>
    public void Start((int Batch, int Vertex) first, ReadOnlySpan<WidgetVertex> drawn, ReadOnlySpan<WidgetFrame.Batch> batches, ReadOnlySpan<WidgetClip> clips)
    {
        since = Clock.RealTime;
        vertices = drawn[first.Vertex..].ToArray();
        pieces.Clear();
        foreach (ref readonly var batch in batches[first.Batch..])
            pieces.Add(new Piece(batch.Picture, clips[batch.Clip], batch.End - first.Vertex));
    }

    /// <summary>Adds the fading window on top of a frame.</summary>
    public void Fade(WidgetFrame frame)
    {
        if (pieces.Count == 0)
            return;
        if (Share <= 0)
        {
            pieces.Clear();
            return;
        }
        int start = 0;
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
        {
            // Batches without quads are scene components that drew themselves. They no longer exist.
            if (piece.End > start)
                frame.Add(piece.Picture, piece.Clip, vertices.AsSpan(start..piece.End), Share);
            start = piece.End;
        }
    }
}
