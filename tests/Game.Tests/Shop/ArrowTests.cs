using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Shop;

/// <summary>Tests the offer of an additional arrow for the bull's-eye game.</summary>
public class ArrowTests : PlayTest
{
    const string Box = "BuyArrow(Clone)/Box/";

    [Theory]
    [InlineData(1, 0, "Use/Yes", 0, 0)]
    [InlineData(0, 300, "Buy/Yes", 2, 0)]
    [InlineData(0, 299, "Buy/Yes", 0, 299)]
    [InlineData(1, 300, "No", 1, 300)]
    public void An_arrow_costs_a_ticket_or_gold(int tickets, int gold, string button, int ticketsLeft, int goldLeft)
    {
        PlayOnMap(1500,
            () =>
            {
                var game = new MiniEventInfo(1, form: 4, 0, 0, 0, 0, 0);
                (EventGunTrial.curEventWeek, Record.payMoney) = (game.week, gold);
                EventStatics.miniEventInfos = [game];
                Record.crossbowminieventdata = [new MiniEventStoreData { ticket = tickets }];
                GuiManager.instance.Show(GuiManager.instance.buyArrowUIController!);
                return true;
            },
            () => Click(Box + button));
        Assert.Equal((ticketsLeft, goldLeft), (Record.crossbowminieventdata[0].ticket, Record.payMoney));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Losing_focus_does_not_change_the_open_offer()
    {
        var (phase, scale, step) = (GameState.GAME_STATE_NONE, 1f, 0);
        Play(2000, _ =>
        {
            if (!QSystem.instance.isGameStarted)
            {
                SkipBattlePrompts();
                return;
            }
            switch (step++)
            {
                case 0: GuiManager.instance.Show(GuiManager.instance.buyArrowUIController!); break;
                case 2: GameLoop.NotifyPause(true); break;
                case 4: GameLoop.NotifyPause(false); break;
                case 6:
                    (phase, scale) = (QSystem.instance.gameCurState, Clock.Scale);
                    Host.Current!.Quit();
                    break;
            }
        }, options: new GameOptions { Mode = "crossbowEventTrialBullseye" });
        Assert.Equal((GameState.GAME_STATE_ACTION_PHRASE, 0), (phase, scale));
    }
}
