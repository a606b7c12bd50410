namespace QProject;

/// <summary>Classes and notification styles of the phone's notification plug-in.</summary>
public static partial class DefineClass
{
    public const int NOTIFICATION_STYLE_BIG_TEXT = 0;
    public const int NOTIFICATION_STYLE_INBOX = 2;
}
