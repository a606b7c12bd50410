using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>What helps where no graphics card draws but the processor.</summary>
static partial class SoftwareRenderer
{
    const int TrimThreshold = -1, MapThreshold = -3, Megabyte = 1024 * 1024;

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    /// <summary>
    /// The renderer takes and gives back some megabytes for each draw. Left alone, the C library returns them to the system
    /// every time and gets them back page by page: a third of a frame.
    /// </summary>
    public static void KeepMemory()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(TrimThreshold, 512 * Megabyte);
            SetOption(MapThreshold, 32 * Megabyte);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    /// <summary>After many pictures were read at once: the C library would keep all the memory that they took.</summary>
    public static void GiveMemoryBack()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            Trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // As above.
        }
    }
}
