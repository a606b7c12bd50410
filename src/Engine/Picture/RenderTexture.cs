namespace Morvane.Engine;

/// <summary>
/// A texture that a camera draws into instead of the window, for widgets that show a gun, a zombie or a map. Its background
/// is transparent if the camera's background colour is.
/// </summary>
public sealed class RenderTexture(int width, int height) : Texture(Math.Clamp(width, 1, MaxSize), Math.Clamp(height, 1, MaxSize))
{
    const int MaxSize = 4096;
}
