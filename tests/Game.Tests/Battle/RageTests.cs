using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class RageTests : PlayedGame
{
    [Fact]
    public void A_rage_that_begins_before_anybody_is_there_waits_for_him()
    {
        float asked = 0, raged = 0;
        Play(60 * 50, _ =>
        {
            if (!Gameplay.IsInstanceValid() || !Game.isGameStarted || CutSceneManager.isPlayingCutScene)
                return;
            if (asked == 0)
                Screens.mainUIController!.mainUIEvent!.BtnPowOnClick();
            asked += Clock.Delta;
            raged += Game.player!.IsPow() ? Clock.Delta : 0;
            if (asked > 30)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = 3 });
        Assert.Equal(5, raged, 0.2f);
    }
}
