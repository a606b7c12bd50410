using Morvane.Engine;

namespace QProject;

public sealed partial class LocalNotificationManager
{
    /// <summary>Event reminders are sent in the morning after the start, but not in the last hours of the event.</summary>
    static readonly TimeSpan eventMorning = new(9, 1, 0);

    const int LastEventHours = 14;

    /// <summary>New rewards of the endless mode have no reminder.</summary>
    public void PushNotificationEndless(long remainTimeInSeconds) { }

    public void PushEventChallengeNotification(long milliseconds)
    {
        CancelChallengeModeNotify();
        if (milliseconds > 0 && Record.isUseNotification)
            PushTracked(NotificationID.EVENT_CHALLENGEMODE_NOTIFY, QUtil.GetString(TextId.ChallengeIsReady), milliseconds);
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
            PushTracked(NotificationID.EVENT_HALLOWEEN_FIRST_NOTIFY, QUtil.ParseString(TextId.EventHasStarted, EventStatics.eventNameForNotificaion), wait);
    }

    public void PushEventHalloween16LoopNotifications()
    {
        CancelEventHalloween16LoopNotification();
        var now = Clock.LocalNow;
        var left = EventStatics.s_mEndEventTime - now;
        bool isRunning = Game.lazyEventController.OrNull()?.isValidLocalEventTime() == true;
        if (!Record.isUseNotification || (isRunning ? left.TotalHours < LastEventHours : now >= EventStatics.s_mStartEventTime))
            return;
        long wait = isRunning ? getMillisecondsFromNowTo(9, 1, 1, false)
            : (long)(EventStatics.s_mStartEventTime + eventMorning + TimeSpan.FromSeconds(1) - now).TotalMilliseconds;
        PushTracked(NotificationID.EVENT_HALLOWEEN_LOOP_NOTIFY, QUtil.ParseString(TextId.EventIsStillRunning, EventStatics.eventNameForNotificaion), wait, Day,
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

    public void PushNotification(NotificationID id, string content, int notificationStyle) =>
        NotificationManager.ShowNotification((int)id, PrepareNotification(notificationStyle, content, false));

    public void PushNotification(NotificationID id, string content, DateTime triggerAt, int notificationStyle, long interval, long intervalRange) =>
        NotificationManager.ShowNotification((int)id, PrepareNotification(notificationStyle, content, false), triggerAt, interval, intervalRange);
}
