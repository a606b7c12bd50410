namespace Morvane.Engine.Desktop;

/// <summary>The state of mouse and keyboard that the window library does not report, read from the system itself.</summary>
abstract class SystemInput
{
    /// <summary>
    /// Returns how often the button went down since the last call, anywhere on the desktop, and whether it is down now. The
    /// system also counts clicks during long frames.
    /// </summary>
    public abstract (int Presses, bool IsDown) ReadButton(PointerButton button);

    /// <summary>Whether an Alt key is down, regardless of which window receives the event.</summary>
    public abstract bool IsAltHeld { get; }

    /// <summary>
    /// The letters from A to Z that the keys type in the current layout, in the order of their scan
    /// codes. Keys with other characters are spaces.
    /// </summary>
    public abstract string Letters { get; }

    /// <summary>The scan codes of all keys that type a character. They are the lowest ones.</summary>
    protected static IEnumerable<int> ScanCodes => Enumerable.Range(0, 54);

    /// <summary>Returns null if the system does not support this.</summary>
    public static SystemInput? Open()
    {
        try
        {
            return OperatingSystem.IsLinux() ? X11Input.TryOpen() : OperatingSystem.IsWindows() ? new WindowsInput() : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }
}
