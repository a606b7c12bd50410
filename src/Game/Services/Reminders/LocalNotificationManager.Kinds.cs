using System.Globalization;

namespace QProject;

// The reminders, and the times at which they are sent.
public sealed partial class LocalNotificationManager
{
    /// <summary>Time of day, text id, interval in seconds, and duration in seconds.</summary>
    const string NOTIFY_RECALLDAILY05_INFOS = "09:00:00;5267;86400;259100";

    readonly int[] notificationDailyV2TextId =
        [TextId.LunchBreakReminder, TextId.QuietReminder, TextId.CemeteryGateReminder, TextId.TagsReminder, TextId.ColdGunsReminder];

    /// <summary>
    /// Schedules the reminders after 3, 7 and 14 days. Each also lists the rewards of the
    /// earlier ones, except those that have been paid.
    /// </summary>
    public void InitNotificationRecallUser(NotificationRecord? record3, NotificationRecord? record7, NotificationRecord? record14)
    {
        CancelRecallNotifications();
        if (!Record.isUseNotification)
            return;
        string rewards = "";
        if (TryAddRecallReward(record3, Record.isGet3DayOffReward))
            InitNotificationRecall3Day(Content());
        if (TryAddRecallReward(record7, Record.isGet7DayOffReward))
            InitNotificationRecall7Day(Content());
        if (TryAddRecallReward(record14, Record.isGet14DayOffReward))
            InitNotificationRecall14Day(Content());

        string Content() => $"{rewards}\n{QUtil.GetString(TextId.WelcomeBackNotificationEnd)}";

        bool TryAddRecallReward(NotificationRecord? recall, bool isPaid)
        {
            if (recall == null || isPaid)
                return false;
            rewards += (rewards == "" ? "" : "\n") + QUtil.ParseString(TextId.WelcomeBackNotification, recall.rewardGold, recall.rewardCash);
            return true;
        }
    }

    public void InitNotificationRecall3Day(string content) => PushRecall(NotificationID.RECALL_USER_3DAYS, 3, content);

    public void InitNotificationRecall7Day(string content) => PushRecall(NotificationID.RECALL_USER_7DAYS, 7, content);

    public void InitNotificationRecall14Day(string content) => PushRecall(NotificationID.RECALL_USER_14DAYS, 14, content);

    void PushRecall(NotificationID id, int days, string content) => PushNotification(id, content, days * Day, DefineClass.NOTIFICATION_STYLE_INBOX);

    /// <summary>Schedules reminders after 1, 12, 24, 48 and 72 hours.</summary>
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
        int[] time = Array.ConvertAll(plan[0].Split(':'), ParseNumber);
        PushTracked(NotificationID.DAILY_NOTIFICATION_BY_TIME_V01, QUtil.GetString(ParseNumber(plan[1])),
            getMillisecondsFromNowTo(time[0], time[1], time[2], forceTomorrow: false), ParseNumber(plan[2]) * Second, ParseNumber(plan[3]) * Second);

        static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }

    void PushTracked(NotificationID id, string content, long triggerIn, long interval = NoRepeat, long intervalRange = NoRepeat)
    {
        PushNotification(id, content, triggerIn, DefineClass.NOTIFICATION_STYLE_BIG_TEXT, interval, intervalRange);
        TrackingNoticationIngame(id, triggerIn);
    }

    /// <summary>Schedules the reminder that a free spin of the gift machine is ready.</summary>
    public void PushNotificationCasino(long remainTimeInSeconds)
    {
        if (remainTimeInSeconds == 0)
            return;
        if (Record.isUseNotification)
            PushTracked(NotificationID.CASINO_NOTIFICATION, QUtil.GetString(TextId.FreeSpinIsReady), remainTimeInSeconds * Second);
        else
            CancelNotify(NotificationID.CASINO_NOTIFICATION);
    }

    public void CancelRecallNotifications() =>
        Cancel(NotificationID.RECALL_USER_3DAYS, NotificationID.RECALL_USER_7DAYS, NotificationID.RECALL_USER_14DAYS);

    public void CancelDailyV2Notifications() => Cancel(NotificationID.DAILY_NOTIFICAION_V2_01, NotificationID.DAILY_NOTIFICAION_V2_12,
        NotificationID.DAILY_NOTIFICAION_V2_24, NotificationID.DAILY_NOTIFICAION_V2_48, NotificationID.DAILY_NOTIFICAION_V2_72);

    public void CancelDailyNotificationByTime() => CancelNotify(NotificationID.DAILY_NOTIFICATION_BY_TIME_V01);
}
