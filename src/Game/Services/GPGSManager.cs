using Morvane.Engine;

namespace QProject;

/// <summary>
/// The player's account at the game service. Methods that need an account do nothing while the
/// player is signed out, and do not call back.
/// </summary>
public sealed partial class GPGSManager
{
    public delegate void GPGSSigninCallback(GPGSResult result);

    public delegate void GPGSUnlockAchievementCallback(GPGSResult result);

    public delegate void GPGSIncrementAchievementCallback(GPGSResult result);

    public delegate void GPGSReportScoreCallback(GPGSResult result);

    /// <summary>The leaderboard of battles won.</summary>
    public const string MissionBoard = "missions";

    /// <summary>Saved by a sign-out to disable the automatic sign-in of <see cref="GPGSHelper"/>.</summary>
    const int NoMoreAutoLogin = 10;

    static LocalGameService Service => LocalGameService.Current;

    static GPGSResult ToResult(bool success) => success ? GPGSResult.SUCCESS : GPGSResult.FAILED;

    public bool isSignedIn() => Service.IsAuthenticated;

    /// <summary>Signs the player in. The record contains the player's id before the callback runs.</summary>
    public void SignIn(GPGSSigninCallback callback) => Service.Authenticate(success =>
    {
        if (success && GetUserID() is { } id)
        {
            (Record.isLoginGoogle, Record.ggid) = (true, id);
            Game.trackingManager.OrNull()?.SetUserId(id);
        }
        Trace.Event("login", $"success={success}");
        callback(ToResult(success));
    });

    /// <summary>Signs the player out, and disables the automatic sign-in.</summary>
    public void SignOut()
    {
        Preferences.SetInt(GPGSHelper.KEY_IGNORE_AUTO_LOGIN, NoMoreAutoLogin);
        Service.SignOut();
    }

    public string? GetUserID() => isSignedIn() ? Service.UserId : null;

    public GPGSAchievement? GetAchievement(string achId) => isSignedIn() ? Service.FindAchievement(achId) : null;

    /// <summary>Reports an achievement as reached.</summary>
    public void UnlockAchievement(string achId, GPGSUnlockAchievementCallback callback)
    {
        if (isSignedIn())
            Service.ReportProgress(achId, 100, success => callback(ToResult(success)));
    }

    /// <summary>Unlocks an achievement immediately, whatever its progress.</summary>
    public void UnlockAchievement2(string achId, GPGSUnlockAchievementCallback callback) => UnlockAchievement(achId, callback);

    public void IncrementAchievement(string achId, int steps, GPGSIncrementAchievementCallback callback)
    {
        if (!isSignedIn())
            return;
        Service.Increment(achId, steps, success =>
        {
            if (success && GetAchievement(achId) is { } achievement && achievement.currentSteps >= achievement.totalSteps)
                Service.ReportProgress(achId, 100);
            callback(ToResult(success));
        });
    }

    public void ShowAchievementsUI()
    {
        if (isSignedIn())
            Service.ShowAchievements();
    }

    public void ShowLeaderboard(string leaderboardID)
    {
        if (isSignedIn())
            Service.ShowLeaderboard();
    }

    public void ReportScoreLeaderboard(string leaderboardID, long score, GPGSReportScoreCallback callback)
    {
        if (!isSignedIn())
            return;
        Trace.Event("score", $"board={leaderboardID} score={score}");
        Service.ReportScore(score, leaderboardID, success => callback(ToResult(success)));
    }
}
