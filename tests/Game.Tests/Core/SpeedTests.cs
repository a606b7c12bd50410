using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>Pausing and slowing down the game are independent of each other.</summary>
public class SpeedTests : GameTest
{
    [Fact]
    public void The_game_runs_at_the_slowest_speed_that_is_still_requested()
    {
        List<float> speeds = [];
        foreach (var step in (Action[])
        [
            () => Game.SlowGame("last shot", 0.25f), () => Game.SlowGame("last hit", 0.2f), () => Game.PauseGame("offer"),
            () => GameLoop.NotifyPause(true), () => Game.ResumeGame("offer"), () => GameLoop.NotifyPause(false),
            () => Game.SlowGame("last hit", 1), () => Game.SlowGame("last shot", 1),
        ])
        {
            step();
            speeds.Add(Clock.Scale);
        }
        Assert.Equal([0.25f, 0.2f, 0, 0, 0, 0.2f, 0.25f, 1], speeds);
    }

    [Fact]
    public void Only_closing_the_pause_menu_resumes_the_battle()
    {
        GameLoop.Frame(FrameSeconds);               // the first frame only initialises the game
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_IGM;
        Game.PauseGame();
        Game.ResumeGame();                          // as a purchase does
        GameLoop.NotifyPause(true);
        GameLoop.NotifyPause(false);
        Assert.Equal(0, Clock.Scale);
        Assert.True(Game.isGamePaused);

        Game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);       // as closing the menu does
        GameLoop.Frame(FrameSeconds);
        Assert.Equal(1, Clock.Scale);
    }
}
