namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class RemindLoginFB
{
    public static bool IsShowRemindFB() => false;
}
