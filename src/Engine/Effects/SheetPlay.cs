namespace Morvane.Engine;

/// <summary>How a particle goes through the frames of its picture.</summary>
public enum SheetPlay
{
    /// <summary>Keeps one frame, drawn by chance.</summary>
    One,

    /// <summary>All frames once in its life.</summary>
    Life,

    Loop,

    /// <summary>A row holds one thing from all sides: the frame follows the particle's turn.</summary>
    Turning,
}
