using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The server's clock: it runs on from the time that was last received, also while the game stands still.</summary>
public sealed partial class ServerConfigManager
{
    public const string TimeForm = "yyyy/MM/dd HH:mm:ss";
    const string ServerZone = "+07:00";

    /// <summary>The last time received, in the server's words.</summary>
    public string servertime = "";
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

    /// <summary>Takes over the server's answer to the question at the start.</summary>
    public void InitData(FBDecode message)
    {
        if (message.getString(QXKeys.QX_RESP_KEY_SERVERTIME, null) is { } time && GetServerTimeOnly(time, TimeForm))
            QSystem.instance.InitWithServerTime(time.Trim('"') + ServerZone);
    }

    /// <summary>Takes over a time that was received; one that cannot be read changes nothing.</summary>
    /// <param name="format">How it is written; null when that is not known.</param>
    public bool GetServerTimeOnly(string data, string? format)
    {
        var words = CultureInfo.InvariantCulture;
        DateTime time;
        if (format != null ? !DateTime.TryParseExact(data.Trim('"'), format, words, DateTimeStyles.None, out time)
            : !DateTime.TryParse(data, words, out time))
            return false;
        servertime = format != null ? data : time.ToString(TimeForm, words);
        lServerTimeFromStartUp = time.ToFileTime();
        fTimeFromGetServerTime = Clock.RealTime;
        return HaveServerTime = true;
    }
}
