using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Morvane.Engine.Desktop;

/// <summary>
/// Laptops with two graphics cards give a program the weak one unless it asks. It must do so before its window opens. What the
/// player has chosen in the system holds.
/// </summary>
static partial class StrongCard
{
    const string Nvidia = "0x10de";

    public static void Ask()
    {
        if (OperatingSystem.IsWindows())
            AskWindows();
        else if (OperatingSystem.IsLinux())
            AskLinux();
    }

    static void AskWindows()
    {
        // One maker's driver takes the presence of this library for the wish, the system itself an entry for each program.
        NativeLibrary.TryLoad("nvapi64.dll", out _);
        if (!OperatingSystem.IsWindows() || Environment.ProcessPath is not { } program)
            return;
        try
        {
            using var choices = Registry.CurrentUser.CreateSubKey(@"Software\Microsoft\DirectX\UserGpuPreferences");
            if (choices.GetValue(program) == null)
                choices.SetValue(program, "GpuPreference=2;");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            Log.Warning($"The faster graphics card could not be requested: {error.Message}");
        }
    }

    static void AskLinux()
    {
        try
        {
            // A desktop's screen hangs on the card that the system has chosen already.
            if (!Directory.Exists("/sys/class/power_supply") || Directory.GetDirectories("/sys/class/power_supply", "BAT*").Length == 0)
                return;
            string[] others = [.. Directory.GetDirectories("/sys/class/drm", "card?").Select(card => card + "/device/")
                .Where(device => Read(device + "boot_vga") == "0")];
            if (others.Length != 1)
                return;
            if (Read(others[0] + "vendor") == Nvidia && Directory.Exists("/proc/driver/nvidia"))
            {
                Suggest("__NV_PRIME_RENDER_OFFLOAD", "1");
                Suggest("__GLX_VENDOR_LIBRARY_NAME", "nvidia");
            }
            else
            {
                Suggest("DRI_PRIME", "1");
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The graphics cards could not be listed: {error.Message}");
        }
    }

    static string Read(string file) => File.Exists(file) ? File.ReadAllText(file).Trim() : "";

    /// <summary>For native libraries: they do not see what .NET sets.</summary>
    static void Suggest(string name, string value) => _ = SetVariable(name, value, overwrite: 0);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
