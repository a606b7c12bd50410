using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Morvane.Engine;

/// <summary>Information about the machine on which the game runs.</summary>
public static class Device
{
    const int Megabyte = 1 << 20;

    /// <summary>LOCALE_NAME_MAX_LENGTH of Windows.</summary>
    const int MaxLocaleLength = 85;

    const int DeterministicCores = 8;

    /// <summary>Seconds for which the state of the network is cached, because it is too slow to query in every frame.</summary>
    const float NetworkSeconds = 1;

    static readonly PerRun<string> folder = new(FindFolder);

    /// <summary>Replaces the real state of the network; null uses the real one.</summary>
    static readonly PerRun<bool?> networkOverride = new(() => null);

    static readonly PerRun<(float ExpiryTime, bool IsAvailable)> networkCache = new(() => default);

    /// <summary>Size of the window or picture in pixels.</summary>
    public static Vector2 ScreenSize => Host.Current?.ScreenSize ?? new Vector2(1280, 720);

    /// <summary>
    /// Language and, if known, region of the player's system, such as "de" or "zh-TW"; "en" if
    /// it is unknown, and in deterministic runs.
    /// </summary>
    public static string Language => Clock.IsFixed ? "en" : OperatingSystem.IsWindows() ? GetWindowsLanguage() : GetUnixLanguage();

    /// <summary>
    /// Region of the player's system for dates and numbers, in two capital letters; empty if it is unknown. Also empty in
    /// deterministic runs, which must not depend on the machine.
    /// </summary>
    public static string Region => Clock.IsFixed
        ? ""
        : GetRegion(OperatingSystem.IsWindows() ? GetWindowsLocale() : GetUnixLocale("LC_ALL", "LC_ADDRESS", "LANG"));

    /// <summary>Number of processor cores. Fixed in deterministic runs, which must not depend on the machine.</summary>
    public static int Cores => Clock.IsFixed ? DeterministicCores : Environment.ProcessorCount;

    /// <summary>Megabytes of memory in the machine.</summary>
    public static int Memory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    /// <summary>Megabytes of memory that are still available to programs.</summary>
    public static int FreeMemory =>
        FindLine("/proc/meminfo", "MemAvailable") is { } text && long.TryParse(text.Split(' ')[0], out long kilobytes)
            ? (int)(kilobytes / 1024)
            : Memory - (int)(GC.GetGCMemoryInfo().MemoryLoadBytes / Megabyte);

    public static string Processor =>
        FindLine("/proc/cpuinfo", "model name") ?? Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
        ?? RuntimeInformation.ProcessArchitecture.ToString();

    /// <summary>Whether any network is available. Assumed in deterministic runs, which must not depend on the machine.</summary>
    public static bool HasNetwork
    {
        get => networkOverride.Value ?? (Clock.IsFixed || DetectNetwork());
        internal set => networkOverride.Value = value;
    }

    static bool DetectNetwork()
    {
        if (Clock.RealTime >= networkCache.Value.ExpiryTime)
            networkCache.Value = (Clock.RealTime + NetworkSeconds, NetworkInterface.GetIsNetworkAvailable());
        return networkCache.Value.IsAvailable;
    }

    public static string System => RuntimeInformation.OSDescription;

    /// <summary>Folder for saves, settings and downloads.</summary>
    public static string Folder
    {
        get => folder.Value;
        internal set => folder.Value = value;
    }

    /// <summary>
    /// Opens a page in the player's browser. Rejects anything but web addresses,
    /// because the system would also start programs.
    /// </summary>
    public static bool OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || (link.Scheme != Uri.UriSchemeHttp && link.Scheme != Uri.UriSchemeHttps))
        {
            Log.Error($"No web address: {address}");
            return false;
        }
        return Open(link);
    }

    /// <summary>Starts a new mail in the player's mail program.</summary>
    public static bool OpenMail(string address, string subject, string text) =>
        Open(new Uri($"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}"));

    static bool Open(Uri link)
    {
        Trace.Event("link", $"address={link.AbsoluteUri}");
        if (Clock.IsFixed)
            return true;                            // deterministic runs open no windows
        try
        {
            using var browser = Process.Start(OperatingSystem.IsLinux()
                ? new ProcessStartInfo("xdg-open", [link.AbsoluteUri])
                : new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception error)
        {
            Log.Error($"{link.AbsoluteUri} could not be shown: {error.Message}");
            return false;
        }
    }

    /// <summary>Without a host, as in tests, each run gets a temporary folder that is deleted when the process ends.</summary>
    static string FindFolder()
    {
        if (Host.Current == null)
        {
            var directory = Directory.CreateTempSubdirectory("morvane");
            AppDomain.CurrentDomain.ProcessExit += (_, _) =>
            {
                Preferences.Release();
                directory.Delete(true);
            };
            return directory.FullName;
        }
        if (Host.Current.Options.Profile is { } chosen)
            return Path.GetFullPath(chosen);
        string data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(data != "" ? data : AppContext.BaseDirectory, "Morvane");
    }

    static string GetUnixLanguage() => GetUnixLocale("LC_ALL", "LC_MESSAGES", "LANG") is { Length: > 0 } language and not ("C" or "POSIX") ? language : "en";

    /// <summary>Returns the locale from the first of these environment variables that is set.</summary>
    static string GetUnixLocale(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
            if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } locale)
                return locale.Split('.', '@')[0].Replace('_', '-');
        return "";
    }

    internal static string GetRegion(string locale) =>
        locale.Split('-').Skip(1).FirstOrDefault(static part => part.Length == 2 && part.All(char.IsAsciiLetterUpper)) ?? "";

    static string GetWindowsLanguage()
    {
        var name = new StringBuilder(MaxLocaleLength);
        // The display language of the system. Dates and numbers may use another one.
        return LCIDToLocaleName(GetUserDefaultUILanguage(), name, MaxLocaleLength, 0) > 0 && name.Length > 0 ? name.ToString() : "en";
    }

    /// <summary>The locale for dates and numbers.</summary>
    static string GetWindowsLocale()
    {
        var name = new StringBuilder(MaxLocaleLength);
        return GetUserDefaultLocaleName(name, MaxLocaleLength) > 0 ? name.ToString() : "";
    }

    [DllImport("kernel32.dll")]
    static extern ushort GetUserDefaultUILanguage();

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName(StringBuilder name, int length);

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    static extern int LCIDToLocaleName(uint locale, StringBuilder name, int length, uint flags);

    /// <summary>The text after the colon in the first line that starts like this; null if there is none.</summary>
    static string? FindLine(string file, string start) =>
        File.Exists(file) && File.ReadLines(file).FirstOrDefault(line => line.StartsWith(start, StringComparison.Ordinal)) is { } line
            ? line[(line.IndexOf(':') + 1)..].Trim()
            : null;
}
