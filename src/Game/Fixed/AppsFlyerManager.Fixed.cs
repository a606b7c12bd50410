namespace QProject;

// Callers outside the game rely on these names.
public static partial class AppsFlyerManager
{
    public static bool isInited => hasStarted.Value;
}
