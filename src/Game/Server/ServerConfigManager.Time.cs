using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The server's clock. It continues from the last time that was received, even while the game is paused.
public sealed partial class ServerConfigManager
{
    public const string TimeFormat = "yyyy/MM/dd HH:mm:ss";
    const string ServerZone = "+07:00";

    /// <summary>A date outside these years is invalid, even if its format is correct.</summary>
    const int FirstYear = 2000, LastYear = 2999;

    /// <summary>The last time received, in the server's format.</summary>
    public string servertime = "";
    /// <summary>The last time received.</summary>
    public DateTime currentServerTime;
    /// <summary>Whether a server time has been received in this run.</summary>
    public bool HaveServerTime;
    /// <summary>The last time received as a file time; before that, the device's time.</summary>
    public long lServerTimeFromStartUp;
    /// <summary>When that time was received, in seconds of real time since the start.</summary>
    public float fTimeFromGetServerTime;

    /// <summary>The current server time as a file time. It advances in whole seconds.</summary>
    public long lServerTime =>
        lServerTimeFromStartUp + (long)(Clock.RealTime - fTimeFromGetServerTime) * TimeSpan.TicksPerSecond;

    protected override void OnCreated() => lServerTimeFromStartUp = Clock.LocalNow.ToFileTime();

    /// <summary>Applies a received time. Returns false if it is invalid, and changes nothing then.</summary>
    /// <param name="format">The format of the time; null if it is unknown.</param>
    public bool GetServerTimeOnly(string data, string? format)
    {
        var culture = CultureInfo.InvariantCulture;
        if (format != null ? !TryReadTime(data, out var time) : !DateTime.TryParse(data, culture, out time) || !IsPlausible(time))
            return false;
        currentServerTime = time;
        servertime = format != null ? data : time.ToString(TimeFormat, culture);
        lServerTimeFromStartUp = time.ToFileTime();
        fTimeFromGetServerTime = Clock.RealTime;
        return HaveServerTime = true;
    }

    /// <summary>Parses a time in the server's format, with or without quotation marks.</summary>
    internal static bool TryReadTime(string? text, out DateTime time) =>
        DateTime.TryParseExact(text?.Trim('"'), TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out time) && IsPlausible(time);

    static bool IsPlausible(DateTime time) => time.Year is >= FirstYear and <= LastYear;
}
