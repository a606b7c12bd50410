using Morvane.Engine;

namespace QProject;

/// <summary>Shows the leaderboards. The player is logged in at the first access.</summary>
public sealed class GameCenterSingleton
{
    static readonly PerRun<GameCenterSingleton> instance = new(() => new());

    GameCenterSingleton()
    {
        if (!LocalGameService.Current.IsAuthenticated)
            LocalGameService.Current.Authenticate(static success => Log.Info(success ? "Authenticated" : "Failed to authenticate"));
    }

    public static GameCenterSingleton Instance => instance.Value;

    public void ShowLeaderboardUI()
    {
        if (LocalGameService.Current.IsAuthenticated)
            LocalGameService.Current.ShowLeaderboard();
        else
            Log.Info("User not Authenticated");
    }
}
