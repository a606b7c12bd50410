namespace Morvane.Engine;

/// <summary>Where to save the picture of a frame; without a size as it was drawn.</summary>
public readonly record struct PictureOrder(string File, int Width = 0, int Height = 0);
