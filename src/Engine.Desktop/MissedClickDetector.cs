using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Finds clicks that begin and end between two frames. The window library only reports the state of a button at the start of
/// a frame, so these are the clicks that the system has counted and the library has not.
/// </summary>
sealed class MissedClickDetector(SystemInput? system)
{
    readonly int[] pendingClicks = new int[3];

    /// <summary>Returns the number of clicks that the library has missed. Call it once per frame for each button.</summary>
    /// <param name="wasOverWindow">
    /// Whether the pointer was already over the window in the previous frame. If not, the click has closed something in
    /// front of the window, such as a menu or a notification of the desktop.
    /// </param>
    public int Count(PointerButton button, MouseButton nativeButton, bool wasOverWindow)
    {
        if (system == null)
            return 0;
        var (presses, isDown) = system.ReadButton(button);
        ref int pending = ref pendingClicks[(int)button];
        if (!wasOverWindow)
            return pending = 0;
        pending += presses - (Raylib.IsMouseButtonPressed(nativeButton) ? 1 : 0);
        // The library may still report the latest clicks in the next frame.
        if (presses > 0 || isDown || Raylib.IsMouseButtonDown(nativeButton))
            return 0;
        int clicks = Raylib.IsCursorOnScreen() ? Math.Max(pending, 0) : 0;
        pending = 0;
        return clicks;
    }
}
