using System.Numerics;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Reports mouse and keyboard to <see cref="Input"/>.</summary>
sealed class InputReader
{
    static readonly (MouseButton Theirs, PointerButton Ours)[] buttons =
    [
        (MouseButton.Left, PointerButton.Left), (MouseButton.Right, PointerButton.Right),
        (MouseButton.Middle, PointerButton.Middle),
    ];

    /// <summary>
    /// Seconds for which mouse motion is ignored after the window has changed its size, because resizing looks like motion.
    /// </summary>
    const float Settling = 0.3f;

    readonly Window window;
    readonly MissedClickDetector missedClicks;
    readonly KeyReader keys;
    bool isCaptured, wasOver;
    Vector2 lastPointer = new(float.NaN), lastSize;
    float settledAt;

    public InputReader(Window window)
    {
        this.window = window;
        var system = SystemInput.Open();
        (missedClicks, keys) = (new MissedClickDetector(system), new KeyReader(system));
    }

    /// <param name="isAway">Whether the player is in another window. The mouse is released then.</param>
    public void Read(bool isAway)
    {
        bool jumps = UpdateMouseCapture(!isAway);
        if (lastSize != window.Size)
            (lastSize, settledAt) = (window.Size, Clock.RealTime + Settling);
        // Reported only when it moves, because a script may have put the pointer elsewhere.
        if (Raylib.GetMousePosition() is var pointer && pointer != lastPointer)
            Input.ReportPointer(new Vector2(pointer.X, window.Size.Y - pointer.Y));
        lastPointer = pointer;
        if (!jumps && Clock.RealTime >= settledAt)
            Input.ReportMotion(Raylib.GetMouseDelta() * new Vector2(1, -1));
        if (Raylib.GetMouseWheelMove() is var wheel and not 0)
            Input.ReportWheel(wheel);
        foreach (var (theirs, ours) in buttons)
        {
            if (Raylib.IsMouseButtonPressed(theirs))
                Input.ReportButton(ours, true);
            if (Raylib.IsMouseButtonReleased(theirs))
                Input.ReportButton(ours, false);
            for (int missed = missedClicks.Count(ours, theirs, wasOver); missed > 0; missed--)
            {
                Input.ReportButton(ours, true);
                Input.ReportButton(ours, false);
            }
        }
        wasOver = Raylib.IsCursorOnScreen();
        keys.Read();
    }

    /// <summary>
    /// Captures or releases the mouse. Returns whether that has happened in this frame: the pointer
    /// jumps then, which must not count as motion.
    /// </summary>
    bool UpdateMouseCapture(bool mayCapture)
    {
        bool wanted = Input.MouseCaptured && mayCapture;
        if (wanted == isCaptured)
            return false;
        isCaptured = wanted;
        if (wanted)
            Raylib.DisableCursor();
        else
            Raylib.EnableCursor();
        return true;
    }
}
