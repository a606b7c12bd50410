using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>Windows remembers of each button whether it went down since it was last asked.</summary>
sealed partial class WindowsPressCounter : PressCounter
{
    const int Left = 1, Right = 2, Middle = 4, AreButtonsSwapped = 23;

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int index);

    public override (int Presses, bool IsDown) Take(PointerButton button)
    {
        bool isSwapped = GetSystemMetrics(AreButtonsSwapped) != 0;
        int state = GetAsyncKeyState(button switch
        {
            PointerButton.Left => isSwapped ? Right : Left,
            PointerButton.Right => isSwapped ? Left : Right,
            _ => Middle,
        });
        return (state & 1, state < 0);
    }
}
