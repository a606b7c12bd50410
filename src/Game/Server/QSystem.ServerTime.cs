using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

// Requests the current time from the server. Days, offers and events depend on it, because the player's clock is not
// reliable.
public sealed partial class QSystem
{
    const string AtStart = "StartGame", OnResume = "OnGameResume";

    /// <summary>Timeouts for the time service: seconds of game time, and of real time in case the game is paused.</summary>
    const float TimeServiceTimeOut = 60, TimeServiceRealTimeOut = 120;

    /// <summary>Time of the last request to the time service.</summary>
    [Runtime] public float beginTimeToAsk3rdService;

    /// <summary>Reason for the last request to the time service.</summary>
    [Runtime] public string placeToAsk3rdService = "";

    /// <summary>Requests the offers and events of the day from the game's server. The response also contains the time.</summary>
    public void AskServerAtBeginning()
    {
        var request = new FBEncode();
        request.addInt(QXKeys.QX_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER, 1);
        request.addString(QXKeys.QX_PROTOCOL_KEY_PLATFORM, QUtil.CurrentPlatformToString());
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_CHECK_SERVER_CONFIG, request.toByteArray(), (code, response) =>
        {
            if (code != HttpClient.Success)
                RequestTimeService(AtStart);
            else if (DecodeResponse(response) is { } message)
                Server.InitData(message);
        });
    }

    /// <summary>Called when the program returns from the background after an unknown time. Requests the time again.</summary>
    public void GetServerTimeOnly() => HttpClient.instance.SendCmd(QXCmd.QX_CMD_GET_SERVER_TIME, null, (code, response) =>
    {
        if (code != HttpClient.Success)
            RequestTimeService(OnResume);
        else if (DecodeResponse(response)?.getString(QXKeys.QX_RESP_KEY_STRING_RESULT, null) is { } time)
            Server.GetServerTimeOnly(time, ServerConfigManager.TimeFormat);
    });

    /// <summary>Maximum size of a valid response in bytes.</summary>
    const int MaxResponseBytes = 1 << 20;

    static FBDecode? DecodeResponse(byte[]? response)
    {
        var message = new FBDecode();
        if (response is { Length: <= MaxResponseBytes } && message.decode(response))
            return message;
        Log.Error($"The server's answer of {response?.Length ?? 0} bytes cannot be read: the old values stay");
        return null;
    }

    void RequestTimeService(string reason)
    {
        (beginTimeToAsk3rdService, placeToAsk3rdService) = (Clock.Time, reason);
        StartRoutine(GetDateTimeFrom3rdPartyWebService(callInitFirstTimeWhenSuccess: reason == AtStart));
    }

    /// <summary>The machine's time, in the format of the time service.</summary>
    static string LocalTimeResponse =>
        $$"""{"formatted":"{{Clock.LocalNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)}}"}""";

    /// <summary>Gets the time from the time service, or from this machine if no service is configured.</summary>
    public IEnumerator<Wait> GetDateTimeFrom3rdPartyWebService(bool callInitFirstTimeWhenSuccess)
    {
        string response = LocalTimeResponse;
        if (NetworkInfos.TIME_SERVICE != "")
        {
            var request = WebRequest.Get(NetworkInfos.TIME_SERVICE, timeoutSeconds: TimeServiceRealTimeOut);
            for (float waited = 0; !request.IsDone && waited <= TimeServiceTimeOut; waited += Clock.Delta)
                yield return Wait.Frame;
            if (!request.IsDone || request.Error != null)
            {
                ReportTimeService(request.Error ?? "Timeout");
                yield break;
            }
            response = request.Text;
        }
        if (RecordJson.GetText((HttpClient.ReadJson(response) as JsonObject)?["formatted"]) is not { } time)
        {
            ReportTimeService("ResponseInvalidFormat");
            yield break;
        }
        if (!Server.GetServerTimeOnly(time, null))
            yield break;
        if (callInitFirstTimeWhenSuccess)
            InitWithServerTime(Server.servertime);
        ReportTimeService("");
    }

    void ReportTimeService(string error) => trackingManager.OrNull()?.LogFBAskTimeFrom3rdPartyWebService(
        placeToAsk3rdService, Clock.Time - beginTimeToAsk3rdService, error == "", error);

    /// <summary>Called with the first time that is received in a run. The daily bonus derives the current day from it.</summary>
    /// <param name="strTime">If it includes a time zone, it is converted to local time.</param>
    public void InitWithServerTime(string strTime)
    {
        _ = DateTime.TryParse(strTime, CultureInfo.InvariantCulture, out var time);
        var dailyBonus = Screens.dailyBonusGuiController;
        (dailyBonus.RealDateTime, dailyBonus.TimeCheckServerTime) = (time, (int)Clock.RealTime);
        if (ControlMap2D.IsEndlessUnlock() && userData.TimeServerRefreshRewardEndless == 0)
        {
            UpdateRealTimeToRefreshRewardsEndless(time, applyWithCheat: true);
            Preferences.SetText("TimeServerRefreshRewardEndless", userData.TimeServerRefreshRewardEndless.ToString());
        }
        dailyBonus.DayGetRealTime = QUtil.GetNumberOfDayFromMilestoneFMaster(time);
        if (serverTimeStartPlayingGame == 0)
            serverTimeStartPlayingGame = time.Ticks;
        playingTimeInDay = (int)((time.Ticks - serverTimeStartPlayingGame) / TimeSpan.TicksPerDay);
        dailyBonus.IsConnectingSV = true;
    }

    /// <summary>Returns the network status for analytics.</summary>
    public static string getNetworkStatus() => "ONLINE";

    public static bool HasInternetStatus() => HttpClient.isInternetReachable;

    /// <summary>Calls back one frame later. The result is always true.</summary>
    public void QuickCheckNetworkShell(Action<bool> callback) => StartRoutine(QuickCheckNetwork(callback));

    IEnumerator<Wait> QuickCheckNetwork(Action<bool> callback)
    {
        yield return Wait.Frame;
        isNetworkAvailable = true;
        callback(true);
    }

    /// <summary>Allows the event's pop-up again on a new day.</summary>
    public void CheckNewDayLocal()
    {
        if (new DateTime(userData.lastLocalTimePlaying).Date != Clock.LocalNow.Date)
            userData.skipEventPopupToday = false;
    }
}
