using Morvane.Engine;
using Morvane.Game.Tests.Battle;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Tests what is counted at the end of a battle.</summary>
public class BattleEndTests : BattleRun
{
    public static TheoryData<bool, bool, string> Ends => new()
    {
        { true, false, "WinBattle ConsWin WinWithoutZombieAttacked WinOnlyUseGrenades WinWithoutHeadShot WinOnlyHeadShot WinWithXXBullet | ContinuousWin WinEasy NotLostHealth NotBuyBullet WinBattle WinWithoutHeadshot | FinishMission WinSeriesFullHP WinBattle0amTo1am" },
        { true, true, "WinBattle Accuracy ConsWin WinWithXXBullet | ContinuousWin WinEasy WinBattle | FinishMission WinBattle0amTo1am BehitCount" },
        { false, true, "Rampage Accuracy |  | BehitCount" },
    };

    [Theory]
    [MemberData(nameof(Ends))]
    public void The_end_of_a_battle_counts_for_the_right_quests(bool isWon, bool hasShotAndWasHit, string counts)
    {
        Begin();
        Ledger.Open();
        if (hasShotAndWasHit)
        {
            (Field.numberOfShootedAmmo, Field.numberOfShootedAmmoOnZombie, Field.deadByShotBody, ControlResult.headShots) = (4, 2, 1, 10);
            Field.isAttacked = true;
            DailyQuestManager.BuyBullet = true;
            Player.BeHit(1, ZombieModel.None, null);
        }
        Game.IsWin = isWon;
        if (isWon)
            Field.Win();
        else
            Field.Lose();
        Pass(6);
        Assert.Equal(counts, Ledger.Read());
    }

    [Fact]
    public void Every_save_with_the_counted_battle_also_has_its_rewards()
    {
        Begin();
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Record.level = 10;
        Record.dailyQuestData = [DailyQuestData.createDailyQuestData((int)DailyQuestType.WinBattle, 0, 0, 1, 0, 0, 5, 0, 1, 0)];
        var promises = new List<string>();
        Preferences.Written = () => promises.Add(Preferences.GetText("promises"));
        Game.IsWin = true;
        Field.Win();
        Pass(1);
        Assert.True(Record.dailyQuestData[0].IsDone);
        Assert.NotEmpty(promises);
        Assert.All(promises, static text => Assert.StartsWith("battle|", text));
    }

    [Fact]
    public void A_win_after_a_revive_does_not_count_as_unhurt()
    {
        Begin();
        Ledger.Open();
        Game.AddPayMoneyInvi(15);
        Player.BeHit(5000, ZombieModel.None, null);
        GuiManager.instance.reviveUIController!.reviveUI!.OkClick();
        Game.IsWin = true;
        Field.Win();
        Pass(6);
        string counts = Ledger.Read();
        Assert.Contains("WinEasy", counts);
        Assert.DoesNotContain("NotLostHealth", counts);
    }

    [Fact]
    public void The_accuracy_is_reported_at_the_end_of_a_battle()
    {
        Begin();
        Ledger.Open();
        Game.gPGSManager.SignIn(static _ => { });
        (Field.numberOfShootedAmmo, Field.numberOfShootedAmmoOnZombie) = (100, 53);
        (Field.CounterHeadShotPerBattle, ControlResult.headShots) = (3, 900);
        Field.Lose();
        Pass(6);
        Assert.Equal(53, Record.questMissionData![(int)QuestType.Accuracy].currCounter);
        string award = ConfigManager.instance.configAchievement.First(static tier => tier.objectiveType == (int)AchievementType.Headshot).IdGoogleAchi;
        Assert.Equal(3, Game.gPGSManager.GetAchievement(award)!.currentSteps);
    }
}
