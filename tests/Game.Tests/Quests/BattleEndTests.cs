using Morvane.Engine;
using Morvane.Game.Tests.Battle;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Tests what is counted at the end of a battle.</summary>
public class BattleEndTests : BattleTest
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
        StartBattle();
        QuestCounters.Reset();
        if (hasShotAndWasHit)
        {
            (Battle.numberOfShootedAmmo, Battle.numberOfShootedAmmoOnZombie, Battle.deadByShotBody, ControlResult.headShots) = (4, 2, 1, 10);
            Battle.isAttacked = true;
            DailyQuestManager.BuyBullet = true;
            Player.BeHit(1, ZombieModel.None, null);
        }
        Game.IsWin = isWon;
        if (isWon)
            Battle.Win();
        else
            Battle.Lose();
        RunFor(6);
        Assert.Equal(counts, QuestCounters.Read());
    }

    [Fact]
    public void Every_save_with_the_counted_battle_also_has_its_rewards()
    {
        StartBattle();
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Record.level = 10;
        Record.dailyQuestData = [DailyQuestData.createDailyQuestData((int)DailyQuestType.WinBattle, 0, 0, 1, 0, 0, 5, 0, 1, 0)];
        var savedRewards = new List<string>();
        Preferences.Written = () => savedRewards.Add(Preferences.GetText("promises"));
        Game.IsWin = true;
        Battle.Win();
        RunFor(1);
        Assert.True(Record.dailyQuestData[0].IsClaimable);
        Assert.NotEmpty(savedRewards);
        Assert.All(savedRewards, static text => Assert.StartsWith("battle|", text));
    }

    [Fact]
    public void A_win_after_a_revive_does_not_count_as_unhurt()
    {
        StartBattle();
        QuestCounters.Reset();
        Game.AddPayMoneyInvi(15);
        Player.BeHit(5000, ZombieModel.None, null);
        GuiManager.instance.reviveUIController!.reviveUI!.OkClick();
        Game.IsWin = true;
        Battle.Win();
        RunFor(6);
        string counts = QuestCounters.Read();
        Assert.Contains("WinEasy", counts);
        Assert.DoesNotContain("NotLostHealth", counts);
    }

    [Fact]
    public void The_accuracy_is_reported_at_the_end_of_a_battle()
    {
        StartBattle();
        QuestCounters.Reset();
        Game.gPGSManager.SignIn(static _ => { });
        (Battle.numberOfShootedAmmo, Battle.numberOfShootedAmmoOnZombie) = (100, 53);
        (Battle.CounterHeadShotPerBattle, ControlResult.headShots) = (3, 900);
        Battle.Lose();
        RunFor(6);
        Assert.Equal(53, Record.questMissionData![(int)QuestType.Accuracy].currCounter);
        string achievementId = ConfigManager.instance.configAchievement.First(static tier => tier.objectiveType == (int)AchievementType.Headshot).IdGoogleAchi;
        Assert.Equal(3, Game.gPGSManager.GetAchievement(achievementId)!.currentSteps);
    }
}
