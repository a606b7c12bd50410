namespace QProject;

/// <summary>
/// Events for the attribution service, with all values as text. No service is connected, so nothing leaves the game.
/// </summary>
public static partial class AppsflyerEventTracking
{
    static string Level => SavedText.Format(Game.level);

    static void Send(string name, ReportValues values) => ReportLog.Add(ReportChannel.Attribution, name, null, values);

    public static void TrackEventEnterGame(int level) => Send("qx_enter_game", new() { { "af_level", Level } });

    public static void TrackEventStartBattle(int battleid, int leveldesignid, int diff, string locationname) =>
        Send("qx_enter_battle", Battle(battleid, leveldesignid, diff, locationname));

    public static void TrackEventEndBattle(bool iswin, int battleid, int leveldesignid, int diff, string locationname) =>
        Send("qx_end_battle", new() { { "qx_battle_win", SavedText.Format(iswin) }, Battle(battleid, leveldesignid, diff, locationname) });

    static ReportValues Battle(int id, int design, int difficulty, string locationName) => new()
    {
        { "qx_battle_id", SavedText.Format(id) },
        { "qx_level_design_id", SavedText.Format(design) },
        { "qx_mission_type", Game.GetMissionType() },
        { "qx_mission_diff", QUtil.getMissionDifficulty(difficulty) },
        { "af_level", Level },
        { "qx_location_name", locationName },
    };

    public static void TrackEventStartTutorial(int step) => Send("qx_start_tutorial", CreateTutorialValues(step));

    public static void TrackEventCompleteTutorial(int step) => Send("af_tutorial_completion", CreateTutorialValues(step));

    static ReportValues CreateTutorialValues(int step) => new() { { "af_success", "true" }, { "af_content_id", SavedText.Format(step) } };

    public static void TrackEventRankUp(int level) => Send("af_level_achieved", new() { { "af_level", Level } });

    public static void TrackEventRatingGame(int star, int maxstar) => Send("af_rate", new()
    {
        { "af_rating_value", SavedText.Format(star) },
        { "af_content_type", "Application" },
        { "af_content_id", "Morvane" },
        { "af_max_rating_value", SavedText.Format(maxstar) },
    });

    public static void TrackEventPlayEvent(string eventname, int form) =>
        Send("qx_play_event", new() { { "af_description", eventname }, { "qx_event_form", SavedText.Format(form) } });

    public static void TrackEventClaimEvent(string eventname, int rank) =>
        Send("qx_claim_event", new() { { "qx_event_rank", SavedText.Format(rank) }, { "af_description", eventname } });

    public static void TrackEventOpenEventBox(string eventname, LazyEventCrate crate) =>
        Send("qx_open_event_box", new() { { "qx_event_box", crate == LazyEventCrate.EPIC ? "Epic" : "Cheap" }, { "af_description", eventname } });

    public static void TrackEventLoginRewards(int loginDay, string rewardName, int rewardValue) => Send("af_login_rewards", new()
    {
        { "af_loginrewards_daylogin", SavedText.Format(loginDay) },
        { "af_loginrewards_reward_name", rewardName },
        { "af_loginrewards_reward_value", SavedText.Format(rewardValue) },
    });
}
