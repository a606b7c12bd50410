using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Services;

public class GameServiceTests : GameTest
{
    static readonly List<GPGSResult> results = [];

    GPGSManager Service => Game.gPGSManager;

    [Fact]
    public void A_signed_out_account_reports_nothing()
    {
        results.Clear();
        Service.UnlockAchievement("award1", results.Add);
        Service.ReportScoreLeaderboard(GPGSManager.MissionBoard, 5, results.Add);
        Assert.Empty(results);
        Assert.Null(Service.GetUserID());
        Assert.Equal(Record.udid, Game.GetUserId());
    }

    [Fact]
    public void Achievements_and_scores_are_saved()
    {
        results.Clear();
        Service.SignIn(results.Add);
        Service.IncrementAchievement("award1", 60, results.Add);
        Service.IncrementAchievement("award1", 60, results.Add);
        Service.IncrementAchievement("no such thing", 1, results.Add);
        foreach (int mission in new[] { 3, 5, 5 })
            Service.ReportScoreLeaderboard(GPGSManager.MissionBoard, mission, results.Add);
        Assert.Equal([1, 1, 1, 0, 1, 1, 1], results.Select(static result => (int)result));
        string? player = Service.GetUserID();
        Preferences.Save();
        RestartGame();
        Assert.True(Service.isSignedIn() && Service.GetAchievement("award1")!.isUnlocked);
        Assert.Equal(player, Service.GetUserID());
        Assert.Equal([5L], LocalGameService.Current.GetScores(GPGSManager.MissionBoard).Select(static entry => entry.Score));
    }

    [Fact]
    public void A_player_who_signed_out_is_not_signed_in_automatically()
    {
        Game.isGameLogoShowing = false;
        Service.SignIn(static _ => { });
        Service.SignOut();
        Game.SceneObject.AddComponent<GPGSHelper>();
        RunFor(2, frameSeconds: 0.1f);
        Assert.False(Service.isSignedIn());
        Preferences.Delete(GPGSHelper.KEY_IGNORE_AUTO_LOGIN);
        Game.SceneObject.AddComponent<GPGSHelper>();
        RunFor(2, frameSeconds: 0.1f);
        Assert.True(Service.isSignedIn());
    }
}
