using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Requests the faster graphics card. Laptops with two of them use the slower one by default. Must be called before the
/// window opens. The player's choice in the system settings takes precedence.
/// </summary>
static partial class DiscreteGpu
{
    const string Nvidia = "0x10de";

    public static void Request()
    {
        if (OperatingSystem.IsWindows())
            RequestOnWindows();
        else if (OperatingSystem.IsLinux())
            RequestOnLinux();
    }

    static void RequestOnWindows()
    {
        // One vendor's driver selects the faster card for programs that load this library. Windows
        // itself has a registry entry for each program.
        NativeLibrary.TryLoad("nvapi64.dll", out _);
        if (!OperatingSystem.IsWindows() || Environment.ProcessPath is not { } program)
            return;
        try
        {
            using var preferences = Registry.CurrentUser.CreateSubKey(@"Software\Microsoft\DirectX\UserGpuPreferences");
            if (preferences.GetValue(program) == null)
                preferences.SetValue(program, "GpuPreference=2;");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            Log.Warning($"The faster graphics card could not be requested: {error.Message}");
        }
    }

    static void RequestOnLinux()
    {
        try
        {
            // Only laptops, which have a battery, need this. The monitor of a desktop computer is connected
            // to the card that the system uses already.
            if (!Directory.Exists("/sys/class/power_supply") || Directory.GetDirectories("/sys/class/power_supply", "BAT*").Length == 0)
                return;
            string[] otherCards = [.. Directory.GetDirectories("/sys/class/drm", "card?").Select(card => card + "/device/")
                .Where(device => Read(device + "boot_vga") == "0")];
            if (otherCards.Length != 1)
                return;
            if (Read(otherCards[0] + "vendor") == Nvidia && Directory.Exists("/proc/driver/nvidia"))
            {
                SetIfUnset("__NV_PRIME_RENDER_OFFLOAD", "1");
                SetIfUnset("__GLX_VENDOR_LIBRARY_NAME", "nvidia");
            }
            else
            {
                SetIfUnset("DRI_PRIME", "1");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The graphics cards could not be listed: {error.Message}");
        }
    }

    static string Read(string file) => File.Exists(file) ? File.ReadAllText(file).Trim() : "";

    /// <summary>
    /// Sets an environment variable for native libraries, which do not see those set by .NET. Keeps an existing value.
    /// </summary>
    static void SetIfUnset(string name, string value) => _ = SetVariable(name, value, overwrite: 0);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
