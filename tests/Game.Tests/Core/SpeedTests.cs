using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>Pausing and slowing down the game are independent of each other.</summary>
public class SpeedTests : GameRun
{
    [Fact]
    public void The_last_one_who_lets_go_brings_back_the_speed_of_the_slowest()
    {
        List<float> speeds = [];
        foreach (var step in (Action[])
        [
            () => Game.SlowGame("last shot", 0.25f), () => Game.SlowGame("last hit", 0.2f), () => Game.PauseGame("offer"),
            () => GameLoop.TellPause(true), () => Game.ResumeGame("offer"), () => GameLoop.TellPause(false),
            () => Game.SlowGame("last hit", 1), () => Game.SlowGame("last shot", 1),
        ])
        {
            step();
            speeds.Add(Clock.Scale);
        }
        Assert.Equal([0.25f, 0.2f, 0, 0, 0, 0.2f, 0.25f, 1], speeds);
    }

    [Fact]
    public void Nobody_but_its_own_way_out_wakes_a_battle_in_its_menu()
    {
        Game.gameCurState = GameState.GAME_STATE_IGM;
        Game.PauseGame();
        Game.ResumeGame();                          // as a purchase does
        GameLoop.TellPause(true);
        GameLoop.TellPause(false);
        Assert.Equal(0, Clock.Scale);
        Assert.True(Game.isGamePaused);
    }
}
