using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Reports the keyboard to <see cref="Input"/>. The window library identifies keys by their position on an English keyboard,
/// the game by their letter. On a French keyboard, for example, Q is in another place.
/// </summary>
sealed class KeyReader(SystemInput? system)
{
    /// <summary>The keys of an English keyboard, indexed by scan code. The characters are the library's key codes.</summary>
    const string EnglishLayout = "  1234567890-=  QWERTYUIOP[]  ASDFGHJKL;'` \\ZXCVBNM,./";

    /// <summary>The pressed keys by the library's key code, with the key that was reported when each went down.</summary>
    readonly Dictionary<int, Key> pressedKeys = [];

    public void Read()
    {
        bool isPasting = false;
        // The queue also contains keys that were released within the same frame.
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            ReleaseKey(key);
            var reportedKey = ToKey(key);
            pressedKeys[key] = reportedKey;
            Input.ReportKey(reportedKey, down: true);
            isPasting |= reportedKey == Key.V && (IsDown(KeyboardKey.LeftControl) || IsDown(KeyboardKey.RightControl));
        }
        foreach (int key in pressedKeys.Keys)       // a dictionary allows removal during the loop
            if (!IsDown((KeyboardKey)key))
                ReleaseKey(key);
        UpdateAltKey(KeyboardKey.LeftAlt);
        UpdateAltKey(KeyboardKey.RightAlt);
        for (int character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            Input.ReportTyped(char.ConvertFromUtf32(character));
        if (isPasting && InputField.IsTyping)
            Input.ReportTyped(Raylib.GetClipboardText_());
    }

    static bool IsDown(KeyboardKey key) => Raylib.IsKeyDown(key);

    void ReleaseKey(int key)
    {
        if (pressedKeys.Remove(key, out var reportedKey))
            Input.ReportKey(reportedKey, down: false);
    }

    /// <summary>
    /// Corrects the state of an Alt key. After Alt+Tab the window manager does not report its release, even if the player
    /// stays in this window, and the library considers it pressed until it is pressed again.
    /// </summary>
    void UpdateAltKey(KeyboardKey alt)
    {
        if (system == null || !IsDown(alt))
            return;
        bool isHeld = system.IsAltHeld;
        if (isHeld != Input.IsHeld((Key)alt))
            Input.ReportKey((Key)alt, isHeld);
    }

    Key ToKey(int key)
    {
        if (key == (int)KeyboardKey.KpEnter)
            return Key.Enter;
        // Only the keys between these two type another character on other keyboards.
        int scanCode = key is > (int)Key.Space and < (int)Key.Escape ? EnglishLayout.IndexOf((char)key) : -1;
        if (scanCode < 0)
            return (Key)key;
        string layout = system?.Letters is { } letters && !string.IsNullOrWhiteSpace(letters) ? letters : EnglishLayout;
        return char.IsAsciiLetter(layout[scanCode]) ? (Key)layout[scanCode]
            : char.IsAsciiLetter((char)key) ? Key.None      // another key types this letter
            : (Key)key;
    }
}
