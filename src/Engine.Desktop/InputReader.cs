using System.Numerics;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>Reports mouse and keyboard to <see cref="Input"/>.</summary>
sealed class InputReader(Window window)
{
    static readonly (MouseButton Theirs, PointerButton Ours)[] buttons =
    [
        (MouseButton.Left, PointerButton.Left), (MouseButton.Right, PointerButton.Right),
        (MouseButton.Middle, PointerButton.Middle),
    ];

    static readonly Key[] keys = [.. Enum.GetValues<Key>().Where(key => key != Key.None)];

    readonly ShortClicks shortClicks = new();
    bool isCaptured;
    Vector2 lastPointer = new(float.NaN);

    /// <param name="isAway">The player is in another window: the mouse is set free.</param>
    public void Read(bool isAway)
    {
        bool jumps = FollowCapture(!isAway);
        // Only when it moves: a script may have put the pointer elsewhere.
        if (Raylib.GetMousePosition() is var pointer && pointer != lastPointer)
            Input.ReportPointer(new Vector2(pointer.X, window.Size.Y - pointer.Y));
        lastPointer = pointer;
        if (!jumps)
            Input.ReportMotion(Raylib.GetMouseDelta() * new Vector2(1, -1));
        if (Raylib.GetMouseWheelMove() is var wheel and not 0)
            Input.ReportWheel(wheel);
        foreach (var (theirs, ours) in buttons)
        {
            if (Raylib.IsMouseButtonPressed(theirs))
                Input.ReportButton(ours, true);
            if (Raylib.IsMouseButtonReleased(theirs))
                Input.ReportButton(ours, false);
            for (int missed = shortClicks.Take(ours, theirs); missed > 0; missed--)
            {
                Input.ReportButton(ours, true);
                Input.ReportButton(ours, false);
            }
        }
        ReadKeys();
    }

    static void ReadKeys()
    {
        // The queue also holds keys that were let go again within the frame.
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            Input.ReportKey((Key)key, true);
            if (!Raylib.IsKeyDown((KeyboardKey)key))
                Input.ReportKey((Key)key, false);
        }
        foreach (var key in keys)
            if (Raylib.IsKeyReleased((KeyboardKey)(int)key))
                Input.ReportKey(key, false);
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            Input.ReportTyped(char.ConvertFromUtf32(letter));
    }

    /// <summary>True in the frame in which the pointer is caught or set free: it jumps then, and nobody moved it.</summary>
    bool FollowCapture(bool mayCapture)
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
