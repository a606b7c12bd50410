using System.Runtime.InteropServices;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Memory settings for software rendering, where the CPU draws instead of a graphics card.</summary>
static partial class SoftwareRenderer
{
    /// <summary>M_TRIM_THRESHOLD of mallopt: free memory at the end of the heap is returned to the system above this size.</summary>
    const int TrimThresholdOption = -1;

    /// <summary>M_MMAP_THRESHOLD of mallopt: larger blocks are allocated outside of the heap, and returned as soon as they are freed.</summary>
    const int MapThresholdOption = -3;

    const int Megabyte = 1024 * 1024;

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint bytesToKeep);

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
            SetOption(TrimThresholdOption, 512 * Megabyte);
            SetOption(MapThresholdOption, 32 * Megabyte);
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
