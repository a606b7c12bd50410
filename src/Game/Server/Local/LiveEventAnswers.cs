using System.Globalization;
using Morvane.Engine;
using static QProject.QXKeys;

namespace QProject;

/// <summary>Creates the responses of the game's server during a live event, in its binary format.</summary>
sealed class LiveEventAnswers(LiveEvent live)
{
    /// <summary>Time zone of the server in hours from UTC. The player's may differ.</summary>
    const int ServerZone = 7;

    const int Week = 7;

    /// <summary>Time before the end of an event at which the sale of its skins starts.</summary>
    static readonly TimeSpan SkinSale = TimeSpan.FromDays(4);

    static DateTime Now => Clock.UtcNow.AddHours(ServerZone);

    /// <summary>Converts the player's local time to server time.</summary>
    internal static DateTime ToServerTime(DateTime local) => local + (Now - Clock.LocalNow);

    /// <summary>
    /// Rounds up to the start of a server day. Where only a date can be sent, players keep their last evening this way.
    /// </summary>
    internal static DateTime ToServerDay(DateTime local) => ToServerTime(local).AddDays(1).AddTicks(-1).Date;

    static string Text(DateTime time) => time.ToString(ServerConfigManager.TimeForm, CultureInfo.InvariantCulture);

    public (int Code, byte[]? Answer) Answer(int command, byte[]? question)
    {
        var answer = new FBEncode();
        switch (command)
        {
            case QXCmd.QX_CMD_CHECK_SERVER_CONFIG:
                answer.addString(QX_RESP_KEY_SERVERTIME, Text(Now));
                AddEvents(answer);
                break;
            case QXCmd.QX_CMD_GET_SERVER_TIME:
                answer.addString(QX_RESP_KEY_STRING_RESULT, Text(Now));
                break;
            default:
                return (HttpClient.NoNetwork, null);
        }
        return (HttpClient.Success, answer.toByteArray());
    }

    void AddEvents(FBEncode answer)
    {
        if (live.File.IsLazy)
            Add(answer, EventStatics.currentEventCodeNumer + QX_RESP_KEY_SPEC_EVENT_ID_ROOT, AddLiveEvent);
        if (live.File.IsTrial)
            Add(answer, EventStatics.currentMonkeyEventCodeNumer + QX_RESP_KEY_EVENT_BUNDLE_ID_ROOT, AddTrial);
        if (!live.File.HasScreen)
        {
            Add(answer, QX_RESP_KEY_SPECIAL_OFFER, AddOffer);
            Add(answer, QX_RESP_KEY_SPECIAL_OFFER2, AddOfferForm2);
            Add(answer, QX_RESP_KEY_STATIC_SELLING, AddForAll);
            Add(answer, QX_RESP_KEY_SPECIAL_POPUP, AddPopup);
        }
    }

    static void Add(FBEncode answer, int key, Action<FBEncode> fill)
    {
        var part = new FBEncode();
        fill(part);
        answer.addBinary(key, part.toByteArray());
    }

    void AddLiveEvent(FBEncode part)
    {
        part.addString(QX_RESP_KEY_EVENT_PLATFORM, "ALL");
        part.addString(QX_RESP_KEY_START_SPEC_EVENT, Text(ToServerTime(live.FirstDay)));
        part.addString(QX_RESP_KEY_END_SPEC_EVENT, Text(ToServerTime(live.End)));
        part.addString(QX_RESP_KEY_EVENT_COUNTRIES, "ALL");
        if (Left <= SkinSale.TotalMilliseconds)
            Add(part, QX_RESP_KEY_SUB_EVENT, sale => sale.addLong(QX_RESP_KEY_REMAIN_TIME, Left));
    }

    /// <summary>All four games open together; each closes a week after the one before it.</summary>
    void AddTrial(FBEncode part)
    {
        const int games = 4;
        part.addInt(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_LENGTH, games);
        for (int game = 1; game <= games; game++)
            part.addString(QX_RESP_KEY_MONKEY_EVENT_SEGMENT_ROOT + game - 1, string.Create(CultureInfo.InvariantCulture,
                $"{Day(ToServerTime(live.FirstDay))};{Day(ToServerDay(live.FirstDay.AddDays(game * Week)))};{game};{game};ALL;ALL;ALL;NO;NONE;none"));
    }

    static string Day(DateTime day) => day.ToString("d/M/yyyy", CultureInfo.InvariantCulture);

    long Left => (long)(live.End - Clock.LocalNow).TotalMilliseconds;

    void AddForAll(FBEncode part)
    {
        part.addString(QX_CHILD_RESP_PLATFORM, "ALL");
        part.addString(QX_CHILD_RESP_COUNTRIES, "ALL");
        part.addLong(QX_CHILD_RESP_REMAINTIME, Left);
    }

    void AddOffer(FBEncode part)
    {
        AddForAll(part);
        part.addString(QX_CHILD_RESP_CODE, "live1");
        part.addInt(QX_CHILD_RESP_CODENUMBER, 1);
        part.addInt(QX_CHILD_RESP_SPACKID, 1);
    }

    void AddOfferForm2(FBEncode part)
    {
        part.addString(QX_CHILD_RESP_PLATFORM_FORM2, "ALL");
        part.addString(QX_CHILD_RESP_COUNTRIES_FORM2, "ALL");
        part.addLong(QX_CHILD_RESP_REMAINTIME_FORM2, Left);
        part.addString(QX_CHILD_RESP_CODE_FORM2, "live2");
        part.addInt(QX_CHILD_RESP_CODENUMBER_FORM2, 2);
    }

    void AddPopup(FBEncode part)
    {
        AddForAll(part);
        part.addString(QX_CHILD_RESP_ACTIONLINK, "GOTOSHOP");
    }
}
