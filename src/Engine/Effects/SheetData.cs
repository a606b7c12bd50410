namespace Morvane.Engine;

/// <summary>A range of frames of a sprite sheet, and how a particle plays them.</summary>
public sealed record SheetData(string File, int Columns, int Rows, int First, int Count, SheetPlay Play, float Speed);
