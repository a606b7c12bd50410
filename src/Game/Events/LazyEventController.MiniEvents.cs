namespace QProject;

// The mini games of the crossbow trial: which ones are active, and their names.
public sealed partial class LazyEventController
{
    /// <summary>Returns the first active mini game.</summary>
    public MiniEventWeek GetCurMainMiniGame() => (MiniEventWeek)(Array.FindIndex(Server.miniGames, static game => game.isVisible) + 1);

    /// <summary>Returns the active mini game if there is only one.</summary>
    public MiniEventWeek GetOnly1WeekActive() =>
        Server.miniGames.Count(static game => game.isVisible) == 1 ? GetCurMainMiniGame() : MiniEventWeek.None;

    /// <summary>Starts and ends the mini games by the server's clock.</summary>
    public void ActiveNextMiniEvent()
    {
        var now = DateTime.FromFileTime(Server.lServerTime);
        foreach (var game in Server.miniGames)
            game.isVisible = game.IsOpenAt(now);
    }

    public MiniEventStatus GetMiniEventStatus(MiniEventWeek eventweek) =>
        eventweek != MiniEventWeek.None && Server.GetMiniGame(eventweek).isVisible ? MiniEventStatus.Active : MiniEventStatus.Finished;

    /// <summary>Returns the settings of a week's mini game; null if there is none.</summary>
    public MiniEventInfo? GetMiniEventInfo(MiniEventWeek week) => EventStatics.miniEventInfos.Find(settings => settings.week == (int)week);

    public MiniEventStoreData GetMiniEventUserData(MiniEventWeek week) => Game.GetMiniEventProgress((int)week);

    public string GetMiniEventSpriteName(MiniEventGameplay gameplay) => $"MiniEvent{NumberOf(gameplay)}";

    public string GetMiniGameName(MiniEventGameplay gameplay) => QUtil.GetString(TextsOf(gameplay).Name);

    public string GetMiniGameDes(MiniEventGameplay gameplay) => QUtil.GetString(TextsOf(gameplay).Rules);

    /// <summary>Returns the text ids of a game's name and rules. One week has crates instead of a game.</summary>
    internal static (int Name, int Rules) TextsOf(MiniEventGameplay gameplay) =>
        CrossbowMode.Of((MiniEventGameplay)NumberOf(gameplay))?.Texts ?? (TextId.LuckyCrates, TextId.LuckyCratesDescription);

    /// <summary>Returns the caption above the player's score.</summary>
    public string GetScoreDesByForm(MiniEventForm formEvent) => QUtil.GetString(formEvent switch
    {
        MiniEventForm.Form1 => TextId.TargetScore,
        MiniEventForm.Form2 => TextId.HuntScore,
        MiniEventForm.Form3 => TextId.YourTickets,
        _ => TextId.BullseyeScore,
    });

    static int NumberOf(MiniEventGameplay gameplay) => Enum.IsDefined(gameplay) ? (int)gameplay : 1;
}
