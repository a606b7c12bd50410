using System.Numerics;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Reports mouse and keyboard to <see cref="Input"/>.</summary>
sealed class InputReader
{
    static readonly (MouseButton Native, PointerButton Button)[] buttons =
    [
        (MouseButton.Left, PointerButton.Left), (MouseButton.Right, PointerButton.Right),
        (MouseButton.Middle, PointerButton.Middle),
    ];

    /// <summary>
    /// Seconds for which mouse motion is ignored after the window has changed its size, because resizing looks like motion.
    /// </summary>
    const float ResizeSettleSeconds = 0.3f;

    readonly Window window;
    readonly MissedClickDetector missedClicks;
    readonly KeyReader keys;
    bool isCaptured, wasOverWindow;
    Vector2 lastPointer = new(float.NaN), lastSize;
    float ignoreMotionUntil;

    public InputReader(Window window)
    {
        this.window = window;
        var system = SystemInput.Open();
        (missedClicks, keys) = (new MissedClickDetector(system), new KeyReader(system));
    }

    /// <param name="isUnfocused">Whether the player is in another window. The mouse is released then.</param>
    public void Read(bool isUnfocused)
    {
        bool pointerJumps = UpdateMouseCapture(mayCapture: !isUnfocused);
        if (lastSize != window.Size)
            (lastSize, ignoreMotionUntil) = (window.Size, Clock.RealTime + ResizeSettleSeconds);
        var pointer = Raylib.GetMousePosition();
        // Reported only when it moves, because a script may have put the pointer elsewhere.
        if (pointer != lastPointer)
            Input.ReportPointer(new Vector2(pointer.X, window.Size.Y - pointer.Y));
        lastPointer = pointer;
        if (!pointerJumps && Clock.RealTime >= ignoreMotionUntil)
            Input.ReportMotion(Raylib.GetMouseDelta() * new Vector2(1, -1));
        float wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0)
            Input.ReportWheel(wheel);
        foreach (var (nativeButton, button) in buttons)
        {
            if (Raylib.IsMouseButtonPressed(nativeButton))
                Input.ReportButton(button, down: true);
            if (Raylib.IsMouseButtonReleased(nativeButton))
                Input.ReportButton(button, down: false);
            for (int missed = missedClicks.Count(button, nativeButton, wasOverWindow); missed > 0; missed--)
            {
                Input.ReportButton(button, down: true);
                Input.ReportButton(button, down: false);
            }
        }
        wasOverWindow = Raylib.IsCursorOnScreen();
        keys.Read();
    }

    /// <summary>
    /// Captures or releases the mouse. Returns whether that has happened in this frame: the pointer
    /// jumps then, which must not count as motion.
    /// </summary>
    bool UpdateMouseCapture(bool mayCapture)
    {
        bool shouldCapture = Input.MouseCaptured && mayCapture;
        if (shouldCapture == isCaptured)
            return false;
        isCaptured = shouldCapture;
        if (shouldCapture)
            Raylib.DisableCursor();
        else
            Raylib.EnableCursor();
        return true;
    }
}
