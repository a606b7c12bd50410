namespace Morvane.Engine;

/// <summary>Some frames of a picture that holds many, and how a particle goes through them.</summary>
public sealed record SheetData(string File, int Columns, int Rows, int First, int Count, SheetPlay Play, float Speed);
