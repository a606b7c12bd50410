using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Receives the log of the native window library. If the library cannot open a window, it logs the reason and then crashes,
/// so the game shows the reason and exits before that.
/// </summary>
static unsafe class NativeLog
{
    sealed class State
    {
        public bool IsOpening, IsInteractive;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <param name="isInteractive">Whether a person would see a message box.</param>
    public static void Listen(bool isInteractive)
    {
        (state.Value.IsOpening, state.Value.IsInteractive) = (true, isInteractive);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&OnMessage);
    }

    /// <summary>Call it when the window is open. Errors do not end the game after that.</summary>
    public static void OnWindowOpened() => state.Value.IsOpening = false;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMessage(int level, sbyte* format, sbyte* values)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)values).TrimEnd();
        Log.Warning(text);
        if (!state.Value.IsOpening || FindReason(text) is not { } reason)
            return;
        FatalErrorDialog.Show($"{reason}{(Log.File is { } file ? $"\n\nDetails are in {file}" : "")}", state.Value.IsInteractive);
        Environment.Exit(1);
    }

    /// <summary>
    /// Returns why no window can be opened, or null if the message has another cause. Errors 65542, 65543 and 65545 mean
    /// that OpenGL, the version or the pixel format is not available.
    /// </summary>
    static string? FindReason(string text) =>
        text.Contains("Failed to initialize GLFW") ? "There is no screen to open a window on."
        : text.Contains("Error: 65542") || text.Contains("Error: 65543") || text.Contains("Error: 65545") || text.Contains("context") ? MissingGraphics
        : null;

    const string MissingGraphics = """
        Morvane needs a graphics card with OpenGL 3.3, and this computer offers none.

        Most often the graphics driver is missing or old: install the one
        from the maker of the card, then start the game again.
        Over a remote desktop there may be none either.
        """;
}
