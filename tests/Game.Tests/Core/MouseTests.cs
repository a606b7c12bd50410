using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>A player who always clicks the brightest button gets into battles and back to the map.</summary>
public class MouseTests : PlayTest
{
    const int Battles = 2, FramesBetweenPresses = 15;

    [Fact]
    public void The_brightest_button_leads_through_the_game()
    {
        int battlesPlayed = 0;
        Play(20_000, frame =>
        {
            Game.autoPlay.isAutoPlayBattle = true;
            bool isFighting = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;
            if (frame % FramesBetweenPresses == 0 && !isFighting)
                Mouse.PressTheNextStep();
            battlesPlayed = Game.userData.playBatleTime;
            if (battlesPlayed == Battles && IsMapReady)
                Host.Current!.Quit();
        });
        Assert.Equal(Battles, battlesPlayed);
        AssertNoFaults(Log.Errors);
    }
}
