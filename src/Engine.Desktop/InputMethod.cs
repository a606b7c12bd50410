using System.Runtime.InteropServices;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Turns the input method editor (IME) on only while the player types text. On Windows, Chinese, Japanese and Korean IMEs
/// intercept the letter keys to compose words.
/// </summary>
sealed unsafe partial class InputMethod
{
    const uint DefaultContext = 0x10;

    bool isOn = true;

    public void SetEnabled(bool isTyping)
    {
        if (isOn == isTyping || !OperatingSystem.IsWindows())
            return;
        isOn = isTyping;
        Associate((nint)Raylib.GetWindowHandle(), 0, isTyping ? DefaultContext : 0);
    }

    [LibraryImport("imm32.dll", EntryPoint = "ImmAssociateContextEx")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Associate(nint window, nint context, uint flags);
}
