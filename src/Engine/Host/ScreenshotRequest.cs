namespace Morvane.Engine;

/// <summary>A request to save a screenshot of a frame. Without a size it is saved as it was drawn.</summary>
public readonly record struct ScreenshotRequest(string File, int Width = 0, int Height = 0);
