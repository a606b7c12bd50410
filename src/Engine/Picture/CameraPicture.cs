namespace Morvane.Engine;

/// <summary>
/// A texture that a camera draws into instead of the window, for widgets that show a gun, a zombie or a map. Its background
/// is transparent if the camera's background colour is.
/// </summary>
public sealed class CameraPicture(int width, int height) : Picture(Math.Clamp(width, 1, Largest), Math.Clamp(height, 1, Largest))
{
    const int Largest = 4096;
}
