namespace QProject;

/// <summary>Classes of the phone's plug-in for notifications, and the looks that it knows.</summary>
public static partial class DefineClass
{
    public const int NOTIFICATION_STYLE_BIG_TEXT = 0;
    public const int NOTIFICATION_STYLE_INBOX = 2;
}
