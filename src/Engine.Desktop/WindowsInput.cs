using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>Reads mouse buttons and keys from Windows.</summary>
sealed partial class WindowsInput : SystemInput
{
    const int LeftButton = 1, RightButton = 2, MiddleButton = 4, Alt = 0x12, AreButtonsSwapped = 23, FromScanCode = 1;

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int index);

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapVirtualKey(uint code, uint kind);

    /// <summary>Windows remembers for each button whether it was pressed since the last query.</summary>
    public override (int Presses, bool IsDown) ReadButton(PointerButton button)
    {
        bool isSwapped = GetSystemMetrics(AreButtonsSwapped) != 0;
        int state = GetAsyncKeyState(button switch
        {
            PointerButton.Left => isSwapped ? RightButton : LeftButton,
            PointerButton.Right => isSwapped ? LeftButton : RightButton,
            _ => MiddleButton,
        });
        return (state & 1, state < 0);
    }

    public override bool IsAltHeld => GetAsyncKeyState(Alt) < 0;

    /// <summary>Windows identifies keys by their Latin letters, even if they type Cyrillic or Greek.</summary>
    public override string Letters =>
        string.Concat(ScanCodes.Select(static code => MapVirtualKey((uint)code, FromScanCode) is >= 'A' and <= 'Z' and var letter ? (char)letter : ' '));
}
