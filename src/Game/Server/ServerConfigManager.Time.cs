using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The server's clock: it runs on from the time that was last received, also while the game stands still.</summary>
public sealed partial class ServerConfigManager
{
    public const string TimeForm = "yyyy/MM/dd HH:mm:ss";
    const string ServerZone = "+07:00";

    /// <summary>What is not between these years is no time, whatever it looks like.</summary>
    const int FirstYear = 2000, LastYear = 2999;

    /// <summary>The last time received, in the server's words.</summary>
    public string servertime = "";
    /// <summary>The server's time when it was last received.</summary>
    public DateTime currentServerTime;
    /// <summary>A server time has been received in this run.</summary>
    public bool HaveServerTime;
    /// <summary>The received time as a file time; the device's own before that.</summary>
    public long lServerTimeFromStartUp;
    /// <summary>Real time since the start at which it was received.</summary>
    public float fTimeFromGetServerTime;

    /// <summary>The time now as a file time, in whole seconds since the last one was received.</summary>
    public long lServerTime =>
        lServerTimeFromStartUp + (long)(Clock.RealTime - fTimeFromGetServerTime) * TimeSpan.TicksPerSecond;

    protected override void OnCreated() => lServerTimeFromStartUp = Clock.LocalNow.ToFileTime();

    /// <summary>Takes over a time that was received; one that cannot be read changes nothing.</summary>
    /// <param name="format">How it is written; null when that is not known.</param>
    public bool GetServerTimeOnly(string data, string? format)
    {
        var words = CultureInfo.InvariantCulture;
        if (format != null ? !TryReadTime(data, out var time) : !DateTime.TryParse(data, words, out time) || !IsSound(time))
            return false;
        currentServerTime = time;
        servertime = format != null ? data : time.ToString(TimeForm, words);
        lServerTimeFromStartUp = time.ToFileTime();
        fTimeFromGetServerTime = Clock.RealTime;
        return HaveServerTime = true;
    }

    /// <summary>Reads a time as the server writes it, with or without quotation marks.</summary>
    internal static bool TryReadTime(string? text, out DateTime time) =>
        DateTime.TryParseExact(text?.Trim('"'), TimeForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out time) && IsSound(time);

    static bool IsSound(DateTime time) => time.Year is >= FirstYear and <= LastYear;
}
