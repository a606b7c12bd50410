namespace QProject;

public static partial class NotificationManager
{
    public static void ShowNotification(int id, Notification notification) => CallNative("showNotification", id, notification.notificationObj);

    public static void ShowDailyNotification(int id, int firstTimePointAt, long firstTriggerAt, int hour1, int hour2, int hour3, long intervalRange,
        Notification no1, Notification no2, Notification no3) =>
        CallNative("ShowNotificationDaily", id, firstTimePointAt, firstTriggerAt, hour1, hour2, hour3, intervalRange,
            no1.notificationObj, no2.notificationObj, no3.notificationObj);

    public static void CancelAll() => CallNative("cancelAll");

    public static void NotifySystemPermission(AndroidPermission permission, string popupTitle, string popupContent, string remindEnableInSettings) =>
        CallNative("NotifySystemPermission", GetPermittionStr(permission), popupTitle, popupContent, remindEnableInSettings);

    public static string GetPermittionStr(AndroidPermission permittion) => $"android.permission.{permittion}";
}
