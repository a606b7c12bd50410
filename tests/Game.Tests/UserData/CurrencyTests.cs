using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class CurrencyTests : GameRun
{
    int cashChanges, goldChanges;

    public CurrencyTests()
    {
        Game.GamemoneyChange += () => cashChanges++;
        Game.PaymoneyChange += () => goldChanges++;
        (Record.gameMoney, Record.payMoney) = (100, 50);
    }

    [Fact]
    public void Spending_takes_the_whole_balance_but_no_more()
    {
        Game.AddGameMoney(-100, -1);
        Game.AddPayMoney(-50);
        Assert.Equal((0, 0, 1, 1), (Record.gameMoney, Record.payMoney, cashChanges, goldChanges));
        Assert.True(Game.isSpentGoldSuccess && Game.isGameResourceChanged);
    }

    [Fact]
    public void Refused_spending_changes_nothing_and_is_never_taken_for_success()
    {
        Game.AddPayMoney(-10);
        Game.isGameResourceChanged = false;
        string before = string.Join('\n', FullRecord.Lines(Record));

        // The second and third time the notice already stands.
        for (int i = 0; i < 3; i++)
        {
            Game.isSpentGoldSuccess = true;
            Game.AddPayMoney(-41);
            Assert.False(Game.isSpentGoldSuccess);
            Game.AddGameMoney(-101, -1);
            Assert.False(Game.Pay(41, PriceType.PriceTypePay) || Game.Pay(101, PriceType.PriceTypeGame));
            Assert.False(Game.CanPay(41, PriceType.PriceTypePay));
        }
        Game.AddPayMoney(int.MinValue);
        Game.AddGameMoney(int.MinValue, -1);
        Game.AddLazyEventTokens(-1, false);

        Assert.Equal(before, string.Join('\n', FullRecord.Lines(Record)));
        Assert.False(Game.isGameResourceChanged);
        Assert.Contains("Gold: 1", QMessageBox.instance.Caption);
    }

    [Theory]
    [InlineData(int.MaxValue, int.MaxValue)]
    [InlineData(-500, 0)]
    public void A_balance_stays_within_what_it_can_hold(int change, int balance)
    {
        Game.AddGameMoneyInvi(change);
        Game.AddPayMoneyInvi(change);
        Assert.Equal((balance, balance), (Record.gameMoney, Record.payMoney));
    }

    [Fact]
    public void A_debt_is_paid_back_before_anything_else()
    {
        Record.payMoney = -50;
        Game.AddPayMoney(10);
        Assert.Equal(-40, Record.payMoney);
    }

    [Fact]
    public void Nothing_spent_is_no_success()
    {
        Game.isSpentGoldSuccess = true;
        Game.AddPayMoney(0);
        Assert.False(Game.isSpentGoldSuccess);
    }

    [Theory]
    [InlineData(50000, 25000000, false)]
    [InlineData(50001, 0, true)]
    [InlineData(0, 25000001, true)]
    public void Figures_leave_out_players_with_impossible_riches(int gold, int cash, bool isLeftOut)
    {
        (Record.payMoney, Record.gameMoney) = (gold, cash);
        Assert.Equal((gold, cash), (Game.payMoney, Game.gameMoney));
        Assert.Equal(isLeftOut, Record.skipTracking);
    }

    [Fact]
    public void A_screen_that_fails_keeps_nobody_from_paying()
    {
        Game.GamemoneyChange += () => throw new InvalidOperationException("screen");
        Game.GamemoneyChange += () => cashChanges += 10;
        Game.AddGameMoney(5, -1);
        Assert.Equal((105, 11), (Record.gameMoney, cashChanges));
        Assert.True(Game.isGameResourceChanged);
    }

    [Fact]
    public void Earned_money_counts_for_the_quests_that_ask_for_it()
    {
        Record.level = 5;
        Record.questMissionData = new() { [1] = QuestData.createQuestData(1, (int)QuestType.GameMoney, 30, 0, 0, -1, 0, false, 0) };
        Record.dailyQuestData = [DailyQuestData.createDailyQuestData((int)DailyQuestType.MakeGold, 0, 0, 10, 0, 0, 0, 5, 1, 0)];
        Game.AddGameMoney(20, -1);
        Game.AddGameMoney(20, -1);
        Game.AddPayMoney(12);
        Assert.Equal((30, 10), (Record.questMissionData[1].currCounter, Record.dailyQuestData[0].curCounter));
        Assert.Equal(DailyQuestStatus.DONE, Record.dailyQuestData[0].status);
    }
}
