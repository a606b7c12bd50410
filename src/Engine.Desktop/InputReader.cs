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

    static readonly int[] places = [.. Enumerable.Range((int)KeyboardKey.Space, KeyboardKey.KeyboardMenu - KeyboardKey.Space + 1)];

    readonly ShortClicks shortClicks = new();

    /// <summary>The letters that keys have typed. The game calls its keys by them; on a French keyboard Q does not lie where an English one has it.</summary>
    readonly Dictionary<int, Key> letters = [];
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

    void ReadKeys()
    {
        // The queue also holds keys that were let go again within the frame.
        List<int> pressed = [.. Drain(Raylib.GetKeyPressed)], typed = [.. Drain(Raylib.GetCharPressed)];
        if (pressed is [> (int)Key.Space and < (int)Key.Escape and var place] && typed is [var sign] && char.IsAsciiLetter((char)sign))
            letters[place] = (Key)char.ToUpperInvariant((char)sign);
        foreach (int key in pressed)
        {
            Input.ReportKey(NameOf(key), true);
            if (!Raylib.IsKeyDown((KeyboardKey)key))
                Input.ReportKey(NameOf(key), false);
        }
        foreach (int key in places)
            if (Raylib.IsKeyReleased((KeyboardKey)key))
                Input.ReportKey(NameOf(key), false);
        if (shortClicks.HasLostAlt)
            Input.ReportKey(Key.LeftAlt, false);
        foreach (int letter in typed)
            Input.ReportTyped(char.ConvertFromUtf32(letter));
        // AltGr, which Windows takes for Ctrl and Alt, types something.
        if (InputField.IsWriting && typed.Count == 0 && pressed.Exists(key => NameOf(key) == Key.V)
            && (Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl)))
            Input.ReportTyped(Raylib.GetClipboardText_());
    }

    Key NameOf(int place) => place == (int)KeyboardKey.KpEnter ? Key.Enter : letters.GetValueOrDefault(place, (Key)place);

    static IEnumerable<int> Drain(Func<int> queue)
    {
        for (int next = queue(); next != 0; next = queue())
            yield return next;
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
