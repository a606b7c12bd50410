using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>What the player is reminded of, and when.</summary>
public sealed partial class LocalNotificationManager
{
    const int TextReward = 5185, TextComeBack = 5192, TextFreeSpin = 5231, TextEventDaily = 5298, TextEventBegins = 5299, TextChallenge = 5355;

    /// <summary>The time of day, the text, and in seconds how often it comes again and for how long.</summary>
    const string NOTIFY_RECALLDAILY05_INFOS = "09:00:00;5267;86400;259100";

    /// <summary>Reminders of an event come in the morning after its start, and not in its last hours.</summary>
    static readonly TimeSpan eventMorning = new(9, 1, 0);
    const int LastEventHours = 14;

    readonly int[] notificationDailyV2TextId = [5186, 5187, 5188, 5260, 5261];

    /// <summary>Each later reminder names what the earlier ones promised, too. What the player has been paid is left out.</summary>
    public void InitNotificationRecallUser(NotificationRecord? record3, NotificationRecord? record7, NotificationRecord? record14)
    {
        CancelRecallNotifications();
        if (!Record.isUseNotification)
            return;
        string rewards = "";
        if (Promise(record3, Record.isGet3DayOffReward))
            InitNotificationRecall3Day(Content());
        if (Promise(record7, Record.isGet7DayOffReward))
            InitNotificationRecall7Day(Content());
        if (Promise(record14, Record.isGet14DayOffReward))
            InitNotificationRecall14Day(Content());

        string Content() => $"{rewards}\n{QUtil.GetString(TextComeBack)}";

        bool Promise(NotificationRecord? recall, bool isPaid)
        {
            if (recall == null || isPaid)
                return false;
            rewards += (rewards == "" ? "" : "\n") + QUtil.ParseString(TextReward, recall.rewardGold, recall.rewardCash);
            return true;
        }
    }

    public void InitNotificationRecall3Day(string content) => PushRecall(NotificationID.RECALL_USER_3DAYS, 3, content);

    public void InitNotificationRecall7Day(string content) => PushRecall(NotificationID.RECALL_USER_7DAYS, 7, content);

    public void InitNotificationRecall14Day(string content) => PushRecall(NotificationID.RECALL_USER_14DAYS, 14, content);

    void PushRecall(NotificationID id, int days, string content) => PushNotification(id, content, days * Day, DefineClass.NOTIFICATION_STYLE_INBOX);

    /// <summary>One after an hour, a half day, a day, two and three.</summary>
    public void PushNotificationDailyV2()
    {
        CancelDailyV2Notifications();
        if (!Record.isUseNotification || notificationDailyV2TextId.Length == 0)
            return;
        foreach (var (id, hours) in (ReadOnlySpan<(NotificationID, int)>)
            [(NotificationID.DAILY_NOTIFICAION_V2_01, 1), (NotificationID.DAILY_NOTIFICAION_V2_12, 12), (NotificationID.DAILY_NOTIFICAION_V2_24, 24),
                (NotificationID.DAILY_NOTIFICAION_V2_48, 48), (NotificationID.DAILY_NOTIFICAION_V2_72, 72)])
            PushNotification(id, QUtil.GetString(notificationDailyV2TextId[myRandInst.Next(0, notificationDailyV2TextId.Length)]), hours * Hour,
                DefineClass.NOTIFICATION_STYLE_BIG_TEXT);
        TrackingNoticationIngame(NotificationID.DAILY_NOTIFICAION_V2_01, Hour);
    }

    public void PushNotificationDailyByTime()
    {
        CancelDailyNotificationByTime();
        if (!Record.isUseNotification)
            return;
        string[] plan = NOTIFY_RECALLDAILY05_INFOS.Split(';');
        int[] time = Array.ConvertAll(plan[0].Split(':'), Number);
        PushWatched(NotificationID.DAILY_NOTIFICATION_BY_TIME_V01, QUtil.GetString(Number(plan[1])),
            getMillisecondsFromNowTo(time[0], time[1], time[2], false), Number(plan[2]) * Second, Number(plan[3]) * Second);

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    void PushWatched(NotificationID id, string content, long triggerIn, long interval = NoRepeat, long intervalRange = NoRepeat)
    {
        PushNotification(id, content, triggerIn, DefineClass.NOTIFICATION_STYLE_BIG_TEXT, interval, intervalRange);
        TrackingNoticationIngame(id, triggerIn);
    }

    /// <summary>A free spin of the gift machine will be ready in so many seconds.</summary>
    public void PushNotificationCasino(long remainTimeInSeconds)
    {
        if (remainTimeInSeconds == 0)
            return;
        if (Record.isUseNotification)
            PushWatched(NotificationID.CASINO_NOTIFICATION, QUtil.GetString(TextFreeSpin), remainTimeInSeconds * Second);
        else
            CancelNotify(NotificationID.CASINO_NOTIFICATION);
    }

    /// <summary>The endless mode's new rewards are not worth a call.</summary>
    public void PushNotificationEndless(long remainTimeInSeconds) { }

    public void PushEventChallengeNotification(long milliseconds)
    {
        CancelChallengeModeNotify();
        if (milliseconds > 0 && Record.isUseNotification)
            PushWatched(NotificationID.EVENT_CHALLENGEMODE_NOTIFY, QUtil.GetString(TextChallenge), milliseconds);
    }

    public void PushNotificationEventHalloween16()
    {
        PushEventHalloween16FirstNotification();
        PushEventHalloween16LoopNotifications();
    }

    public void PushEventHalloween16FirstNotification()
    {
        CancelEventHalloween16FirstNotification();
        long wait = (long)(EventStatics.s_mStartEventTime + eventMorning - Clock.LocalNow).TotalMilliseconds;
        if (Record.isUseNotification && wait > 0)
            PushWatched(NotificationID.EVENT_HALLOWEEN_FIRST_NOTIFY, QUtil.ParseString(TextEventBegins, EventStatics.eventNameForNotificaion), wait);
    }

    public void PushEventHalloween16LoopNotifications()
    {
        CancelEventHalloween16LoopNotification();
        var now = Clock.LocalNow;
        var left = EventStatics.s_mEndEventTime - now;
        bool isRunning = QSystem.instance.lazyEventController.OrNull()?.isValidLocalEventTime() == true;
        if (!Record.isUseNotification || (isRunning ? left.TotalHours < LastEventHours : now >= EventStatics.s_mStartEventTime))
            return;
        long wait = isRunning ? getMillisecondsFromNowTo(9, 1, 1, false)
            : (long)(EventStatics.s_mStartEventTime + eventMorning + TimeSpan.FromSeconds(1) - now).TotalMilliseconds;
        PushWatched(NotificationID.EVENT_HALLOWEEN_LOOP_NOTIFY, QUtil.ParseString(TextEventDaily, EventStatics.eventNameForNotificaion), wait, Day,
            (long)left.TotalMilliseconds);
    }

    public void PushTestNotifications()
    {
        CancelTestNotifications();
        if (!Record.isUseNotification)
            return;
        PushNotification(NotificationID.TEST_NOTIFICATION_01, "Test notification 01 ~ 30minutes", Hour / 2, DefineClass.NOTIFICATION_STYLE_INBOX);
        PushNotification(NotificationID.TEST_NOTIFICATION_02, "Test notification 02 ~ 45minutes", Hour * 3 / 4, DefineClass.NOTIFICATION_STYLE_INBOX);
        PushNotification(NotificationID.TEST_NOTIFICATION_03, "Test notification 03 ~ 1hour", Hour, DefineClass.NOTIFICATION_STYLE_INBOX);
    }

    public void CancelRecallNotifications() =>
        Cancel(NotificationID.RECALL_USER_3DAYS, NotificationID.RECALL_USER_7DAYS, NotificationID.RECALL_USER_14DAYS);

    public void CancelDailyV2Notifications() => Cancel(NotificationID.DAILY_NOTIFICAION_V2_01, NotificationID.DAILY_NOTIFICAION_V2_12,
        NotificationID.DAILY_NOTIFICAION_V2_24, NotificationID.DAILY_NOTIFICAION_V2_48, NotificationID.DAILY_NOTIFICAION_V2_72);

    public void CancelDailyNotificationByTime() => CancelNotify(NotificationID.DAILY_NOTIFICATION_BY_TIME_V01);

    public void CancelChallengeModeNotify() => CancelNotify(NotificationID.EVENT_CHALLENGEMODE_NOTIFY);

    public void CancelEventHalloween16FirstNotification() => CancelNotify(NotificationID.EVENT_HALLOWEEN_FIRST_NOTIFY);

    public void CancelEventHalloween16LoopNotification() => CancelNotify(NotificationID.EVENT_HALLOWEEN_LOOP_NOTIFY);

    public void CancelTestNotifications() =>
        Cancel(NotificationID.TEST_NOTIFICATION_01, NotificationID.TEST_NOTIFICATION_02, NotificationID.TEST_NOTIFICATION_03);

    public void CancelAllNotifications()
    {
        CancelRecallNotifications();
        CancelDailyV2Notifications();
    }
}
