using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop;

/// <summary>Tells why the game ends, where the player sees it: who starts a game by a click has no console.</summary>
public static partial class LastWords
{
    const uint ErrorIcon = 0x10, InFront = 0x10000;

    /// <param name="isSeen">Somebody sits before the screen; a script would wait for ever behind a box.</param>
    public static void Say(string reason, bool isSeen)
    {
        Console.Error.WriteLine(reason);
        // Whoever started the game from a terminal reads it there.
        if (!isSeen || !Console.IsErrorRedirected)
            return;
        if (OperatingSystem.IsWindows())
            _ = MessageBox(0, reason, "Morvane", ErrorIcon | InFront);
        else
            ShowByProgram(reason);
    }

    /// <summary>Says that the game has ended by an error that nobody expected: the log has the details.</summary>
    public static void Say(Exception error, bool isSeen)
    {
        Log.Error($"The game ends: {error}");
        Say($"Morvane has to close: {error.Message}{(Log.File is { } file ? $"\n\nDetails are in {file}" : "")}", isSeen);
    }

    /// <summary>Linux has no box of its own; each desktop brings a program for it.</summary>
    static void ShowByProgram(string reason)
    {
        foreach (string[] command in (string[][])
            [["zenity", "--error", "--no-markup", "--title=Morvane", "--text=" + reason], ["kdialog", "--title", "Morvane", "--error", reason], ["xmessage", "-center", reason]])
            try
            {
                using var box = Process.Start(command[0], command[1..]);
                box.WaitForExit();
                return;
            }
            catch (Win32Exception)
            {
                // Not on this machine: the next may be.
            }
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
