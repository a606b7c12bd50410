namespace QProject;

public sealed partial class RemindLoginFB
{
    public static bool IsShowRemindFB() => false;
}
