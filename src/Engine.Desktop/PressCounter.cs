namespace Morvane.Engine.Desktop;

/// <summary>Counts how often mouse buttons go down, wherever on the desktop. The system knows that also of a frame that took long.</summary>
abstract class PressCounter
{
    /// <summary>Presses since the last call, and whether the button is down now.</summary>
    public abstract (int Presses, bool IsDown) Take(PointerButton button);

    /// <summary>False while left Alt is held, and where nobody knows.</summary>
    public virtual bool IsAltUp => false;

    /// <summary>Null where the system offers nothing of the kind.</summary>
    public static PressCounter? Open()
    {
        try
        {
            return OperatingSystem.IsLinux() ? X11PressCounter.TryOpen() : OperatingSystem.IsWindows() ? new WindowsPressCounter() : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;                            // short clicks are lost then, as they are for everybody
        }
    }
}
