namespace QProject;

public static partial class AppsflyerEventTracking
{
    public static void TrackEventEndBattle(bool isWon, int battleInfoID, int missionID, int difficulty, string location) { }
}
