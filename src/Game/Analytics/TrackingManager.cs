using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Hears from the whole game what the player does, and reports it. No analytics service is attached: reports end on this machine,
/// in <see cref="ReportLog"/>.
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

    /// <summary>What comes first in reports of quests.</summary>
    static readonly string[] customer =
        ["UserId", "UserRank", "UserValue", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "PaidTimes", "UserType"];

    /// <summary>What comes first in reports of the player's progress.</summary>
    static readonly string[] progress =
    [
        "UserRank", "NRUABType", "NRUNewMissionBalanceABType", "UserVersion", "UserGolds", "UserCash", "PaidTimes", "Playing Minutes",
    ];

    /// <summary>
    /// What comes first in reports of the player's progress, the battles on his map and the guns that he carries.
    /// </summary>
    static readonly string[] equipment = [.. progress, "CurBattleIDs", PlayerValues.FirstGun, PlayerValues.SecondGun];

    string? userId;

    /// <summary>This run; absent for a player who is left out of the figures.</summary>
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

    /// <summary>Leaves a player out of the figures whose numbers are not plausible.</summary>
    public void StopTracking(StopTrackingReason reason) => Record.skipTracking = true;

    public bool IsTimeFromServer() => Server is { HaveServerTime: true, servertime: not "" };

    /// <summary>The server's time as it was received, or else the machine's.</summary>
    public string GetNow() => IsTimeFromServer()
        ? Server.servertime
        : Clock.LocalNow.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>Hands an event to the social network.</summary>
    public static void Send(string name, ReportValues values, float? valueToSum = 1)
    {
        ReportLog.Add(ReportChannel.Social, name, valueToSum, values);
        Game.facebookEventManager.OrNull()?.LogEvent(name, valueToSum, values);
    }
}
