using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>
/// A window that has just closed. Its objects are gone already: what was last drawn of it, from its backdrop upwards, stays for a
/// moment and fades.
/// </summary>
sealed class LeavingWindow
{
    const float Seconds = 0.12f;

    readonly record struct Piece(object Picture, WidgetClip Clip, int End);

    readonly List<Piece> pieces = [];
    WidgetVertex[] vertices = [];
    float since;

    float Share => 1 - (Clock.RealTime - since) / Seconds;

    /// <param name="first">The batch of its backdrop, and the first vertex of that.</param>
    public void Take((int Batch, int Vertex) first, ReadOnlySpan<WidgetVertex> drawn, ReadOnlySpan<WidgetFrame.Batch> batches, ReadOnlySpan<WidgetClip> clips)
    {
        since = Clock.RealTime;
        vertices = drawn[first.Vertex..].ToArray();
        pieces.Clear();
        foreach (ref readonly var batch in batches[first.Batch..])
            pieces.Add(new Piece(batch.Picture, clips[batch.Clip], batch.End - first.Vertex));
    }

    /// <summary>Lays what is left of it over a frame.</summary>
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
            // Things of the scene draw themselves, and cannot any more.
            if (piece.End > start)
                frame.Add(piece.Picture, piece.Clip, vertices.AsSpan(start..piece.End), Share);
            start = piece.End;
        }
    }
}
