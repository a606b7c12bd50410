namespace Morvane.Engine;

/// <summary>A range of frames of a sprite sheet, and how a particle plays them.</summary>
public sealed record SpriteAnimation(string File, int Columns, int Rows, int FirstFrame, int FrameCount, SpritePlayback Playback, float FramesPerSecond);
