using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Memory settings for software rendering, where the CPU draws instead of a graphics card.</summary>
static partial class SoftwareRenderer
{
    const int TrimThreshold = -1, MapThreshold = -3, Megabyte = 1024 * 1024;

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    /// <summary>
    /// Keeps freed memory in the process. The software renderer allocates and frees some megabytes for
    /// each draw call. By default the C library returns them to the system every time and gets them back
    /// page by page, which takes a third of a frame.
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
            // Another C library, which does not have this function.
        }
    }

    /// <summary>
    /// Returns freed memory to the system. Call it after many images were decoded at once, because
    /// the C library would keep all of their memory.
    /// </summary>
    public static void ReleaseUnusedMemory()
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
