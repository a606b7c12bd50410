namespace Morvane.Engine;

/// <summary>How a particle plays the frames of its sprite sheet.</summary>
public enum SpritePlayback
{
    /// <summary>Shows one random frame.</summary>
    One,

    /// <summary>Plays all frames once in its lifetime.</summary>
    Life,

    Loop,

    /// <summary>Each row shows one object from all sides. The particle's rotation selects the frame.</summary>
    Turning,
}
