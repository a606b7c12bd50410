using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Reports what the player does. No analytics service is connected: the reports stay on
/// this machine, in <see cref="ReportLog"/>.
/// </summary>
public sealed partial class TrackingManager : Component
{
    public enum StopTrackingReason
    {
        BUY_OVER_TWO_100_PACKS = 0,
        BUY_100_AND_50_PACKS = 1,
        BUY_100_PACK_FIRST = 2,
        GAMEMONEY_OVER_25M = 3,
        PAYMONEY_OVER_50K = 4,
    }

    /// <summary>Keys of the player's values at the start of reports about quests.</summary>
    static readonly string[] customer =
        ["UserId", "UserRank", "UserValue", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "PaidTimes", "UserType"];

    /// <summary>Keys of the values at the start of reports about the player's progress.</summary>
    static readonly string[] progress =
    [
        "UserRank", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "UserGolds", "UserCash", "PaidTimes", "Playing Minutes",
    ];

    /// <summary>The same keys, and those of the battles on the map and the equipped guns.</summary>
    static readonly string[] equipment = [.. progress, "CurBattleIDs", PlayerValues.FirstGun, PlayerValues.SecondGun];

    string? userId;

    /// <summary>Id of this run; null for players who are excluded from the statistics.</summary>
    public string? sessionId;
    public bool isSessionStarted;

    protected override void OnCreated()
    {
        if (Record.skipTracking)
            return;
        if (userId == "")
            userId = "Unknown_User";
        sessionId = NewId();
        isSessionStarted = true;
    }

    static string NewId() => Guid.NewGuid().ToString("N");

    public void SetUserId(string? userId) => this.userId = userId;

    public string? GetUserId() => userId;

    /// <summary>Excludes a player with implausible values from the statistics.</summary>
    public void StopTracking(StopTrackingReason reason) => Record.skipTracking = true;

    public bool IsTimeFromServer() => Server is { HaveServerTime: true, servertime: not "" };

    /// <summary>Returns the last time received from the server, or the machine's time if there is none.</summary>
    public string GetNow() => IsTimeFromServer()
        ? Server.servertime
        : Clock.LocalNow.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>Sends an event to the social network.</summary>
    public static void Send(string name, ReportValues values, float? valueToSum = 1)
    {
        ReportLog.Add(ReportChannel.Social, name, valueToSum, values);
        Game.facebookEventManager.OrNull()?.LogEvent(name, valueToSum, values);
    }
}
