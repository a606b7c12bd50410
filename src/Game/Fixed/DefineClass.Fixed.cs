namespace QProject;

public static partial class DefineClass
{
    public const string ANDROID_JAVA_CLASS_ZJNOTIFICATION = "com.tovrik.zjnotification.ZJNotification";
    public const string ANDROID_JAVA_CLASS_HOST_NOTIFICATION = "com.tovrik.zjnotification.HostNotification";
    public const string ANDROID_JAVA_CLASS_HOST_NOTIFICATION_MANAGER = "com.tovrik.zjnotification.HostNotificationManager";
    public const int NOTIFICATION_STYLE_BIG_PICTURE = 1;
}
