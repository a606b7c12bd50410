using Morvane.Engine;

namespace QProject;

public sealed partial class GameCenterMng
{
    const string ScoreBoard = "r.undead.leaderboard", CameraBoard = "r.undeadar.leaderboard.highscore";
    [Runtime] public string playerId = "";

    static LocalGameService Service => LocalGameService.Current;

    /// <summary>Logs the player in. Calls back only if the player has requested it.</summary>
    public void Init(Action<bool> callback)
    {
        playerId = "";
        Service.Authenticate(success =>
        {
            if (!Game.isManualCallLogin)
                return;
            callback(success);
            Game.isManualCallLogin = false;
        });
    }

    public string? GetPlayerId() => Service.UserId;

    public string GetPlayerName() => Service.UserName;

    public bool IsPlayerAuthenticated() => Service.IsAuthenticated;

    public void ShowLeaderBoards() => Service.ShowLeaderboard();

    public void UpdateScore(double _score) => ReportScore(_score, ScoreBoard);

    public void UpdateScoreAR(double _score) => ReportScore(_score, CameraBoard);

    public void ReportScore(double _score, string _leaderBoardId)
    {
        if (IsPlayerAuthenticated())
            Service.ReportScore((long)_score, _leaderBoardId);
    }

    public void ShowAchievements()
    {
        if (IsPlayerAuthenticated())
            Service.ShowAchievements();
    }

    public void SubmitAchievement(float _percent, string _achievementId)
    {
        if (IsPlayerAuthenticated())
            Service.ReportProgress(_achievementId, Math.Min(_percent, 100));
    }

    /// <summary>Returns the progress in percent; -1 if it is unknown.</summary>
    public float GetAchievementProgress(string _achievementId) =>
        IsPlayerAuthenticated() && Service.FindAchievement(_achievementId) is { } achievement ? achievement.Percent : -1;

    public static string StringBuilderReplace(string data, string replaceData) => data.Replace(replaceData, "");
}
