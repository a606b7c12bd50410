using Morvane.Engine;

namespace QProject;

/// <summary>
/// Notifications that remind the player while the game is closed, if the device supports them. Each is cancelled before it
/// is scheduled again, and none is scheduled if the player has turned them off.
/// </summary>
public sealed partial class LocalNotificationManager : SingletonMono<LocalNotificationManager>
{
    const long Second = 1000, Hour = 3600 * Second, Day = 24 * Hour;
    const int NoRepeat = -1;

    const string ContentInfo = "Morvane, for those on the night shift";

    /// <summary>The notification that was created last.</summary>
    [Runtime] public Notification? notification;

    /// <summary>Due times of the reminders that must not appear while the game is running.</summary>
    readonly Dictionary<NotificationID, DateTime> mapIntervals = [];

    readonly RandomSource myRandInst = RandomSource.Named("reminders");

    protected override void OnCreated()
    {
        NotificationManager.CreateNotificationChannel("morvane", "Morvane", "Morvane Notifications");
        NotificationManager.RemoveAllBadger();
    }

    public void InitAllNotifications()
    {
        CancelNotify(NotificationID.DAILY_NOTIFICATION);
        if (!Record.isUseNotification)
            CancelNotify(NotificationID.CASINO_NOTIFICATION);
        InitNotificationRecallUser();
        PushNotificationDailyV2();
        PushNotificationDailyByTime();
    }

    /// <summary>
    /// Schedules the reminders for players who have been away for 3, 7 and 14 days, with the current rewards of the table.
    /// </summary>
    public void InitNotificationRecallUser()
    {
        var recalls = Tables.configRecallNotification;
        InitNotificationRecallUser(recalls.GetRecordByOffTime(3), recalls.GetRecordByOffTime(7), recalls.GetRecordByOffTime(14));
    }

    /// <param name="triggerIn">Milliseconds from now.</param>
    /// <param name="interval">Milliseconds between repetitions.</param>
    /// <param name="intervalRange">Milliseconds for which it is repeated.</param>
    public void PushNotification(NotificationID id, string content, long triggerIn, int notificationStyle, long interval = NoRepeat,
        long intervalRange = NoRepeat)
    {
        Trace.Event("reminder", $"id={id} in={triggerIn / Second} text=\"{content.Replace('\n', ' ')}\"");
        NotificationManager.ShowNotification((int)id, PrepareNotification(notificationStyle, content, _sticky: false), triggerIn, interval, intervalRange);
    }

    public Notification PrepareNotification(int notificationStyle, string _contentText, bool _sticky)
    {
        notification = new Notification("ic_stat_nicon", "Morvane", _contentText, notificationStyle);
        notification.SetContentInfo(ContentInfo);
        notification.EnableSound(true);
        notification.SetWhen(0);
        notification.SetVibrate([200, 100, 100, 200, 200, 100]);
        notification.SetLights(new Color(1, 0, 0), 500, 500);
        notification.SetSticky(_sticky);
        return notification;
    }

    public void CancelNotify(NotificationID id)
    {
        Trace.Event("reminder", $"cancel={id}");
        NotificationManager.Cancel((int)id);
    }

    void Cancel(params ReadOnlySpan<NotificationID> ids)
    {
        foreach (var id in ids)
            CancelNotify(id);
    }

    public void TrackingNoticationIngame(NotificationID id, long miliseconds) => mapIntervals[id] = Clock.LocalNow.AddMilliseconds(miliseconds);

    /// <summary>Cancels reminders that are about to appear, because the player is already playing.</summary>
    protected override void OnPhysicsStep()
    {
        if (mapIntervals.Count == 0)
            return;
        CheckToIgnoreNotificationFires(NotificationID.CASINO_NOTIFICATION);
        CheckToIgnoreNotificationFires(NotificationID.DAILY_NOTIFICAION_V2_01);
    }

    public void CheckToIgnoreNotificationFires(NotificationID id)
    {
        int marginSeconds = id == NotificationID.CASINO_NOTIFICATION ? 20 : 60;      // seconds
        if (!mapIntervals.TryGetValue(id, out var due) || Clock.LocalNow.AddSeconds(marginSeconds) <= due)
            return;
        CancelNotify(id);
        mapIntervals.Remove(id);
    }

    /// <summary>Returns the milliseconds until this time of day.</summary>
    public long getMillisecondsFromNowTo(int hour, int minute, int second, bool forceTomorrow)
    {
        var now = Clock.LocalNow;
        var target = now.Date + new TimeSpan(hour, minute, second);
        if (target < now || forceTomorrow)
            target = target.AddDays(1);
        return (long)(target - now).TotalMilliseconds;
    }
}
