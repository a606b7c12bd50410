namespace QProject;

/// <summary>The channel to an attribution service; none is attached, so nothing leaves the game.</summary>
public static partial class AppsflyerEventTracking
{
    public static void TrackEventStartBattle(int battleInfoID, int missionID, int difficulty, string location) { }
}
