namespace QProject;

/// <summary>Classes of the phone's plug-in for notifications, and the looks that it knows.</summary>
public static class DefineClass
{
    public const string ANDROID_JAVA_CLASS_ZJNOTIFICATION = "com.tovrik.zjnotification.ZJNotification";
    public const string ANDROID_JAVA_CLASS_HOST_NOTIFICATION = "com.tovrik.zjnotification.HostNotification";
    public const string ANDROID_JAVA_CLASS_HOST_NOTIFICATION_MANAGER = "com.tovrik.zjnotification.HostNotificationManager";

    public const int NOTIFICATION_STYLE_BIG_TEXT = 0;
    public const int NOTIFICATION_STYLE_BIG_PICTURE = 1;
    public const int NOTIFICATION_STYLE_INBOX = 2;
}
