namespace Morvane.Engine.Desktop;

/// <summary>What the window library does not tell of mouse and keyboard, asked of the system itself.</summary>
abstract class SystemInput
{
    /// <summary>
    /// How often the button went down since the last call, wherever on the desktop, and whether it is down now. The system knows that
    /// also of a frame that took long.
    /// </summary>
    public abstract (int Presses, bool IsDown) Take(PointerButton button);

    /// <summary>Whether an Alt is down, whoever is told of it.</summary>
    public abstract bool IsAltHeld { get; }

    /// <summary>The letters from A to Z that the keys type now, in the order of their scan codes; blanks for all other signs.</summary>
    public abstract string Letters { get; }

    /// <summary>Those that type something have the lowest scan codes.</summary>
    protected static IEnumerable<int> ScanCodes => Enumerable.Range(0, 54);

    /// <summary>Null where the system offers nothing of the kind.</summary>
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
