namespace QProject;

public static partial class AppsFlyerManager
{
    public static bool isInited => hasStarted.Value;
}
