namespace QProject;

public sealed partial class GPGSManager
{
    public string? GetUserName() => isSignedIn() ? Service.UserName : null;

    public void ShowAllLeaderboardUI()
    {
        GameCenterSingleton.Instance.ShowLeaderboardUI();
        ShowLeaderboard(MissionBoard);
    }

    public void LoadMetaDataLeaderBoard(string leaderboardID, Action<IReadOnlyList<GameScore>> callback)
    {
        if (isSignedIn())
            callback(Service.GetScores(leaderboardID));
    }

    /// <summary>The fight at home has no leaderboard.</summary>
    public void ReportScoreLeaderboardAR(string leaderboardID, float score, GPGSReportScoreCallback callback) { }
}
