using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Finds clicks that begin and end between two frames. The window library only tells how a button is when a frame begins, so
/// they are what the system has counted and the library has not.
/// </summary>
sealed class ShortClicks(SystemInput? system)
{
    readonly int[] missed = new int[3];

    /// <summary>How many clicks nobody has told of. Ask once a frame.</summary>
    /// <param name="wasOver">
    /// Whether the pointer was over the window already in the frame before. If not, what was clicked lay over the window and has gone with
    /// the click, such as a menu or a notice of the desktop.
    /// </param>
    public int Take(PointerButton button, MouseButton theirs, bool wasOver)
    {
        if (system == null)
            return 0;
        var (presses, isDown) = system.Take(button);
        ref int open = ref missed[(int)button];
        if (!wasOver)
            return open = 0;
        open += presses - (Raylib.IsMouseButtonPressed(theirs) ? 1 : 0);
        // What has just happened the library may still tell in the next frame.
        if (presses > 0 || isDown || Raylib.IsMouseButtonDown(theirs))
            return 0;
        int clicks = Raylib.IsCursorOnScreen() ? Math.Max(open, 0) : 0;
        open = 0;
        return clicks;
    }
}
