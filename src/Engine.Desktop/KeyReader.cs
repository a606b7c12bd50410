using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Reports the keyboard to <see cref="Input"/>. The window library names keys by where they lie on an English keyboard, the game by their
/// letters: on a French one Q does not lie there.
/// </summary>
sealed class KeyReader(SystemInput? system)
{
    /// <summary>The keys of an English keyboard in the order of their scan codes, as the library numbers them.</summary>
    const string English = "  1234567890-=  QWERTYUIOP[]  ASDFGHJKL;'` \\ZXCVBNM,./";

    /// <summary>The keys that are down, by the library's numbers, and what they were called when they went down.</summary>
    readonly Dictionary<int, Key> held = [];

    public void Read()
    {
        bool pastes = false;
        // The queue also holds keys that were let go again within the frame.
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            LetGo(key);
            Input.ReportKey(held[key] = NameOf(key), true);
            pastes |= held[key] == Key.V && (IsDown(KeyboardKey.LeftControl) || IsDown(KeyboardKey.RightControl));
        }
        foreach (int key in held.Keys)
            if (!IsDown((KeyboardKey)key))
                LetGo(key);
        FollowAlt(KeyboardKey.LeftAlt);
        FollowAlt(KeyboardKey.RightAlt);
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            Input.ReportTyped(char.ConvertFromUtf32(letter));
        if (pastes && InputField.IsWriting)
            Input.ReportTyped(Raylib.GetClipboardText_());
    }

    static bool IsDown(KeyboardKey key) => Raylib.IsKeyDown(key);

    void LetGo(int key)
    {
        if (held.Remove(key, out var name))
            Input.ReportKey(name, false);
    }

    /// <summary>
    /// After Alt+Tab the window manager keeps to itself that Alt was let go, also when the player stays in this window. The library then
    /// takes it for held until it has been pressed once more.
    /// </summary>
    void FollowAlt(KeyboardKey alt)
    {
        if (system != null && IsDown(alt) && system.IsAltHeld is var isHeld && isHeld != Input.IsHeld((Key)alt))
            Input.ReportKey((Key)alt, isHeld);
    }

    Key NameOf(int key)
    {
        if (key == (int)KeyboardKey.KpEnter)
            return Key.Enter;
        int scanCode = key is > (int)Key.Space and < (int)Key.Escape ? English.IndexOf((char)key) : -1;
        if (scanCode < 0)
            return (Key)key;
        string letters = system?.Letters is { } typed && !string.IsNullOrWhiteSpace(typed) ? typed : English;
        return char.IsAsciiLetter(letters[scanCode]) ? (Key)letters[scanCode]
            : char.IsAsciiLetter((char)key) ? Key.None      // another key has its letter
            : (Key)key;
    }
}
