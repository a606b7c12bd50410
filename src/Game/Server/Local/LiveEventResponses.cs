using System.Globalization;
using Morvane.Engine;
using static QProject.QXKeys;

namespace QProject;

/// <summary>Creates the responses of the game's server during a live event, in its binary format.</summary>
sealed class LiveEventResponses(LiveEvent liveEvent)
{
    /// <summary>Time zone of the server in hours from UTC. The player's may differ.</summary>
    const int ServerZone = 7;

    const int DaysPerWeek = 7;

    /// <summary>Time before the end of an event at which the sale of its skins starts.</summary>
    static readonly TimeSpan SkinSaleDuration = TimeSpan.FromDays(4);

    static DateTime Now => Clock.UtcNow.AddHours(ServerZone);

    /// <summary>Converts the player's local time to server time.</summary>
    internal static DateTime ToServerTime(DateTime local) => local + (Now - Clock.LocalNow);

    /// <summary>
    /// Rounds up to the start of a server day. Where only a date can be sent, players keep their last evening this way.
    /// </summary>
    internal static DateTime ToServerDay(DateTime local) => ToServerTime(local).AddDays(1).AddTicks(-1).Date;

    static string FormatTime(DateTime time) => time.ToString(ServerConfigManager.TimeFormat, CultureInfo.InvariantCulture);

    public (int Code, byte[]? Response) Handle(int command, byte[]? request)
    {
        var response = new FBEncode();
        switch (command)
        {
            case QXCmd.QX_CMD_CHECK_SERVER_CONFIG:
                response.addString(QX_RESP_KEY_SERVERTIME, FormatTime(Now));
                AddEvents(response);
                break;
            case QXCmd.QX_CMD_GET_SERVER_TIME:
                response.addString(QX_RESP_KEY_STRING_RESULT, FormatTime(Now));
                break;
            default:
                return (HttpClient.NoNetwork, null);
        }
        return (HttpClient.Success, response.toByteArray());
    }

    void AddEvents(FBEncode response)
    {
        if (liveEvent.File.IsLazy)
            Add(response, EventStatics.currentEventCodeNumer + QX_RESP_KEY_SPEC_EVENT_ID_ROOT, AddLiveEvent);
        if (liveEvent.File.IsTrial)
            Add(response, EventStatics.currentMonkeyEventCodeNumer + QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT, AddTrial);
        if (!liveEvent.File.HasScreen)
        {
            Add(response, QX_RESP_KEY_SPECIAL_OFFER, AddOffer);
            Add(response, QX_RESP_KEY_SPECIAL_OFFER2, AddOfferForm2);
            Add(response, QX_RESP_KEY_STATIC_SELLING, AddAvailability);
            Add(response, QX_RESP_KEY_SPECIAL_POPUP, AddPopup);
        }
    }

    static void Add(FBEncode response, int key, Action<FBEncode> write)
    {
        var message = new FBEncode();
        write(message);
        response.addBinary(key, message.toByteArray());
    }

    void AddLiveEvent(FBEncode message)
    {
        message.addString(QX_RESP_KEY_EVENT_PLATFORM, "ALL");
        message.addString(QX_RESP_KEY_START_SPEC_EVENT, FormatTime(ToServerTime(liveEvent.FirstDay)));
        message.addString(QX_RESP_KEY_END_SPEC_EVENT, FormatTime(ToServerTime(liveEvent.End)));
        message.addString(QX_RESP_KEY_EVENT_COUNTRIES, "ALL");
        if (RemainingMilliseconds <= SkinSaleDuration.TotalMilliseconds)
            Add(message, QX_RESP_KEY_SUB_EVENT, sale => sale.addLong(QX_RESP_KEY_REMAIN_TIME, RemainingMilliseconds));
    }

    /// <summary>All four games open together; each closes a week after the one before it.</summary>
    void AddTrial(FBEncode message)
    {
        const int games = 4;
        message.addInt(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH, games);
        for (int game = 1; game <= games; game++)
            message.addString(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT + game - 1, string.Create(CultureInfo.InvariantCulture,
                $"{FormatDay(ToServerTime(liveEvent.FirstDay))};{FormatDay(ToServerDay(liveEvent.FirstDay.AddDays(game * DaysPerWeek)))};"
                + $"{game};{game};ALL;ALL;ALL;NO;NONE;none"));
    }

    static string FormatDay(DateTime day) => day.ToString("d/M/yyyy", CultureInfo.InvariantCulture);

    long RemainingMilliseconds => (long)(liveEvent.End - Clock.LocalNow).TotalMilliseconds;

    /// <summary>Adds the fields that offers share: for all platforms and countries, until the end of the event.</summary>
    void AddAvailability(FBEncode message)
    {
        message.addString(QX_CHILD_RESP_PLATFORM, "ALL");
        message.addString(QX_CHILD_RESP_COUNTRIES, "ALL");
        message.addLong(QX_CHILD_RESP_REMAINTIME, RemainingMilliseconds);
    }

    void AddOffer(FBEncode message)
    {
        AddAvailability(message);
        message.addString(QX_CHILD_RESP_CODE, "live1");
        message.addInt(QX_CHILD_RESP_CODENUMBER, 1);
        message.addInt(QX_CHILD_RESP_SPACKID, 1);
    }

    void AddOfferForm2(FBEncode message)
    {
        message.addString(QX_CHILD_RESP_PLATFORM_FORM2, "ALL");
        message.addString(QX_CHILD_RESP_COUNTRIES_FORM2, "ALL");
        message.addLong(QX_CHILD_RESP_REMAINTIME_FORM2, RemainingMilliseconds);
        message.addString(QX_CHILD_RESP_CODE_FORM2, "live2");
        message.addInt(QX_CHILD_RESP_CODENUMBER_FORM2, 2);
    }

    void AddPopup(FBEncode message)
    {
        AddAvailability(message);
        message.addString(QX_CHILD_RESP_ACTIONLINK, "GOTOSHOP");
    }
}
