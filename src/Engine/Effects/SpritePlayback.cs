namespace Morvane.Engine;

/// <summary>How a particle plays the frames of its sprite sheet.</summary>
public enum SpritePlayback
{
    /// <summary>Shows one random frame.</summary>
    Random,

    /// <summary>Plays all frames once in its lifetime.</summary>
    Once,

    Loop,

    /// <summary>Each row shows one object from all sides. The particle's rotation selects the frame.</summary>
    Rotation,
}
