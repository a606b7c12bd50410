namespace QProject;

/// <summary>What the attribution service is told. None is attached, so nothing leaves the game.</summary>
public static partial class AppsflyerEventTracking
{
    public static void TrackEventEnterGame(int level) { }

    public static void TrackEventStartBattle(int battleid, int leveldesignid, int diff, string locationname) { }

    public static void TrackEventEndBattle(bool iswin, int battleid, int leveldesignid, int diff, string locationname) { }

    public static void TrackEventStartTutorial(int step) { }

    public static void TrackEventCompleteTutorial(int step) { }

    public static void TrackEventRankUp(int level) { }

    public static void TrackEventRatingGame(int star, int maxstar) { }

    public static void TrackEventLoginFB() { }

    public static void TrackEventInvite(int numberofinvite) { }

    public static void TrackEventPlayGameFromInvite() { }

    public static void TrackEventPlayEvent(string eventname, int form) { }

    public static void TrackEventClaimEvent(string eventname, int rank) { }

    public static void TrackEventOpenEventBox(string eventname, LazyEventCrate crate) { }

    public static void TrackEventOpenNotification(string notifyMessage) { }

    public static void TrackEventLoginRewards(int loginDay, string rewardName, int rewardValue) { }

    public static void TrackEventABTest(string campaignName, string campignType) { }
}
