using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Shows the player why the game ends. Uses a message box, because a game that was started by a click has no console.
/// </summary>
public static partial class FatalErrorDialog
{
    const uint ErrorIcon = 0x10, Topmost = 0x10000;

    /// <param name="isInteractive">
    /// Whether a person sees the screen. A script would wait for ever for the message box to be closed.
    /// </param>
    public static void Show(string reason, bool isInteractive)
    {
        Console.Error.WriteLine(reason);
        // If the game was started from a terminal, the message can be read there.
        if (!isInteractive || !Console.IsErrorRedirected)
            return;
        if (OperatingSystem.IsWindows())
            _ = MessageBox(0, reason, "Morvane", ErrorIcon | Topmost);
        else
            ShowWithProgram(reason);
    }

    /// <summary>Reports that the game ends because of an unexpected error. The details are in the log.</summary>
    public static void Show(Exception error, bool isInteractive)
    {
        Log.Error($"The game ends: {error}");
        Show($"Morvane has to close: {error.Message}{(Log.File is { } file ? $"\n\nDetails are in {file}" : "")}", isInteractive);
    }

    /// <summary>Linux has no message box of its own. Each desktop has its own program for it, so several are tried.</summary>
    static void ShowWithProgram(string reason)
    {
        string[][] commands =
        [
            ["zenity", "--error", "--no-markup", "--title=Morvane", "--text=" + reason],
            ["kdialog", "--title", "Morvane", "--error", reason],
            ["xmessage", "-center", reason],
        ];
        foreach (string[] command in commands)
            try
            {
                using var process = Process.Start(command[0], command[1..]);
                process.WaitForExit();
                return;
            }
            catch (Win32Exception)
            {
                // Not installed: try the next one.
            }
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
