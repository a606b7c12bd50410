namespace QProject;

public static partial class AppsflyerEventTracking
{
    public static void TrackEventRankUp(int level) { }
}
