using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Finds clicks that begin and end between two frames. The window library only tells how a button is when a frame begins, so
/// they are what the system has counted and the library has not.
/// </summary>
sealed class ShortClicks
{
    readonly PressCounter? counter = PressCounter.Open();
    readonly int[] missed = new int[3];
    readonly bool[] isOver = new bool[3];

    /// <summary>After Alt+Tab the window manager keeps to itself that Alt was let go, also when the player stays in this window.</summary>
    public bool HasLostAlt => Input.IsHeld(Key.LeftAlt) && counter is { IsAltUp: true };

    /// <summary>How many clicks nobody has told of. Ask once a frame.</summary>
    public int Take(PointerButton button, MouseButton theirs)
    {
        if (counter == null)
            return 0;
        var (presses, isDown) = counter.Take(button);
        ref int open = ref missed[(int)button];
        bool wasOver = isOver[(int)button];
        isOver[(int)button] = Raylib.IsCursorOnScreen();
        // What was clicked lay over the window and has gone with the click, such as a menu or a notice of the desktop.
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
