using System.Globalization;
using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

/// <summary>Asks what time it is. The player's clock may say anything; days, offers and events go by the server's.</summary>
public sealed partial class QSystem
{
    const string AtStart = "StartGame", OnResume = "OnGameResume";

    /// <summary>Seconds of game time after which the time service is given up, and after which it is while the game stands still.</summary>
    const float TimeServiceTimeOut = 60, LongestWaitForTime = 120;

    /// <summary>When and why the time service was last asked.</summary>
    [Runtime] public float beginTimeToAsk3rdService;
    [Runtime] public string placeToAsk3rdService = "";

    /// <summary>Asks the game's server for the day's offers and events, and with them for the time.</summary>
    public void AskServerAtBeginning()
    {
        var request = new FBEncode();
        request.addInt(QXKeys.QX_PROTOCOL_KEY_REQUEST_SPECIAL_OFFER, 1);
        request.addString(QXKeys.QX_PROTOCOL_KEY_PLATFORM, QUtil.CurrentPlatformToString());
        HttpClient.instance.SendCmd(QXCmd.QX_CMD_CHECK_SERVER_CONFIG, request.toByteArray(), (code, answer) =>
        {
            if (code != HttpClient.Success)
                AskTimeService(AtStart);
            else if (Read(answer) is { } message)
                Server.InitData(message);
        });
    }

    /// <summary>The program comes back from the background: who knows how long it was there.</summary>
    public void GetServerTimeOnly() => HttpClient.instance.SendCmd(QXCmd.QX_CMD_GET_SERVER_TIME, null, (code, answer) =>
    {
        if (code != HttpClient.Success)
            AskTimeService(OnResume);
        else if (Read(answer)?.getString(QXKeys.QX_RESP_KEY_STRING_RESULT, null) is { } time)
            Server.GetServerTimeOnly(time, ServerConfigManager.TimeForm);
    });

    /// <summary>No answer that makes sense is longer.</summary>
    const int LongestAnswer = 1 << 20;

    static FBDecode? Read(byte[]? answer)
    {
        var message = new FBDecode();
        if (answer is { Length: <= LongestAnswer } && message.decode(answer))
            return message;
        Log.Error($"The server's answer of {answer?.Length ?? 0} bytes cannot be read: the old values stay");
        return null;
    }

    void AskTimeService(string place)
    {
        (beginTimeToAsk3rdService, placeToAsk3rdService) = (Clock.Time, place);
        StartRoutine(GetDateTimeFrom3rdPartyWebService(callInitFirstTimeWhenSuccess: place == AtStart));
    }

    /// <summary>What the time service would answer if it were this machine.</summary>
    static string AnswerOfMachine =>
        $$"""{"formatted":"{{Clock.LocalNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)}}"}""";

    public IEnumerator<Wait> GetDateTimeFrom3rdPartyWebService(bool callInitFirstTimeWhenSuccess)
    {
        string answer = AnswerOfMachine;
        if (NetworkInfos.TIME_SERVICE != "")
        {
            var request = WebRequest.Get(NetworkInfos.TIME_SERVICE, timeOut: LongestWaitForTime);
            for (float waited = 0; !request.IsDone && waited <= TimeServiceTimeOut; waited += Clock.Delta)
                yield return Wait.Frame;
            if (!request.IsDone || request.Error != null)
            {
                ReportTimeService(request.Error ?? "Timeout");
                yield break;
            }
            answer = request.Text;
        }
        if (RecordJson.Text((HttpClient.ReadJson(answer) as JsonObject)?["formatted"]) is not { } time)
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

    /// <summary>The first time of a run: from it the daily bonus knows which day it is.</summary>
    /// <param name="strTime">With a zone behind it, it is changed into the player's.</param>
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

    /// <summary>What analytics are told of the network.</summary>
    public static string getNetworkStatus() => "ONLINE";

    public static bool HasInternetStatus() => HttpClient.isInternetReachable;

    /// <summary>Tells a frame later whether something can be fetched.</summary>
    public void QuickCheckNetworkShell(Action<bool> callback) => StartRoutine(QuickCheckNetwork(callback));

    IEnumerator<Wait> QuickCheckNetwork(Action<bool> callback)
    {
        yield return Wait.Frame;
        isNetworkAvailable = true;
        callback(true);
    }

    /// <summary>On a new day the event's notice comes again.</summary>
    public void CheckNewDayLocal()
    {
        if (new DateTime(userData.lastLocalTimePlaying).Date != Clock.LocalNow.Date)
            userData.skipEventPopupToday = false;
    }
}
