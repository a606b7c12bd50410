using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Rank quests follow one another, count deeds, and raise the rank.</summary>
public class RankQuestTests : GameRun
{
    static ConfigQuest Table => ConfigManager.instance.configQuest;

    QuestManager Quests => Game.questManager!;

    QuestData Running(QuestType type, int objective, int idObject = -1, int count = 0)
    {
        var quest = new QuestData { questId = 1000 + Record.questMissionData!.Count, questType = type, counterObjective = objective, idObject = idObject, currCounter = count };
        return Record.questMissionData[quest.questId] = quest;
    }

    [Fact]
    public void A_new_player_gets_three_different_quests()
    {
        Quests.Init();
        Assert.Equal((1, 1, 0), (Game.level, Record.levelQuestMission, Record.currSkull));
        Assert.Equal([1, 2, 3], Record.questMissionData!.Keys);
        Assert.Equal(60, Record.questMissionData[1].rewardPaymentMoney);        // a third of the rank's cash
        Assert.Equal(Table.Count(), Record.questReceivedStatus.Count);
        Assert.Equal([1, 2, 3], Record.questReceivedStatus.Where(quest => quest.Value).Select(quest => quest.Key));
    }

    [Theory]
    [InlineData(-1, 5, 3)]       // any gun will do
    [InlineData(5, 5, 3)]
    [InlineData(5, 6, 0)]
    [InlineData(5, -1, 0)]
    public void A_deed_counts_for_its_object(int wanted, int done, int count)
    {
        Quests.Init();
        var quest = Running(QuestType.AmmoGun, 10, wanted);
        Quests.Counter(QuestType.AmmoGun, done, 3);
        Assert.Equal(count, quest.currCounter);
    }

    [Fact]
    public void A_count_stops_at_its_aim_and_is_told_once()
    {
        Quests.Init();
        int told = 0;
        Game.QuestComplete += () => told++;
        var quest = Running(QuestType.Reload, 10, count: 8);
        Quests.Counter(QuestType.Reload, -1, 5);
        Quests.Counter(QuestType.Reload);
        Assert.Equal((10, 1), (quest.currCounter, told));
        Game.isMaxRank = true;
        var late = Running(QuestType.ChangeGun, 1);
        Quests.Counter(QuestType.ChangeGun);
        Assert.Equal(0, late.currCounter);
    }

    [Fact]
    public void Feats_in_one_go_only_rise_and_frugal_wins_complete_what_allows_more()
    {
        Quests.Init();
        var combo = Running(QuestType.Combo, 10, count: 6);
        Quests.CheckProperty(QuestType.Combo, 4);
        Assert.Equal(6, combo.currCounter);
        Quests.CheckProperty(QuestType.Combo, 12);
        Assert.Equal(10, combo.currCounter);

        var (generous, strict) = (Running(QuestType.WinWithXXBullet, 40), Running(QuestType.WinWithXXBullet, 20));
        Quests.CheckProperty2(QuestType.WinWithXXBullet, 30);
        Assert.Equal((40, 0), (generous.currCounter, strict.currCounter));
    }

    [Fact]
    public void What_must_be_done_in_one_battle_starts_again_with_the_next()
    {
        Quests.Init();
        var (open, done) = (Running(QuestType.HeadshotPerBattle, 10, count: 7), Running(QuestType.HeadshotPerBattle, 5, count: 5));
        Quests.ResetQuestBattle();
        Quests.ProcessOneTimeOffer();
        Assert.Equal((0, 5, 1), (open.currCounter, done.currCounter, open.oneTimeOffer));
    }

    [Fact]
    public void The_next_quest_takes_the_place_of_the_claimed_one_and_asks_for_something_else()
    {
        Quests.Init();
        Quests.ReceiveQuest(Table.GetQuest(2)!, out var next);
        Assert.Equal(4, next!.questId);
        Assert.Equal([1, 4, 3], Record.questMissionData!.Keys);
        // Quest 11 asks for kills like quest 3, which still runs.
        foreach (int id in Record.questReceivedStatus.Keys.Where(id => id != 11).ToList())
            Record.questReceivedStatus[id] = true;
        Assert.NotEqual(11, Quests.GetNextQuest()!.questId);
    }

    [Fact]
    public void A_quest_that_comes_again_asks_for_more_each_time()
    {
        Quests.Init();
        var loop = Table.Last(quest => quest.loop > 0);
        int first = loop.counter;
        Record.questMissionData!.Clear();
        foreach (var quest in Table)
        {
            Record.questReceivedStatus[quest.questId] = true;
            if (quest.loop != 0 && quest != loop)
                Record.questMissionData[quest.questId] = QuestData.createQuestData(quest.questId)!;
        }
        for (int round = 1; round <= 2; round++)
        {
            Quests.ReceiveQuest(loop, out var next);
            Assert.Same(loop, next);
            Assert.Equal(first + round * loop.loop, Record.questMissionData[loop.questId].counterObjective);
        }
    }

    [Fact]
    public void Skulls_raise_the_rank_and_those_left_over_count_on()
    {
        Quests.Init();
        int needed = ConfigManager.instance.configQuestMission.GetMissionRecord(1)!.numberOfSkull, reward = Record.questMissionData![1].rewardPaymentMoney;
        Game.currSkull = needed - 1;
        Quests.FinishQuest();
        Assert.Equal(1, Game.level);
        Game.currSkull = needed + 2;
        Quests.FinishQuest();
        Assert.Equal((2, 2, 2), (Game.level, Record.levelQuestMission, Game.currSkull));
        Assert.True(Record.questMissionData[1].rewardPaymentMoney > reward);
    }

    [Fact]
    public void Quests_go_on_after_a_restart_and_those_that_are_gone_are_replaced()
    {
        Quests.Init();
        Quests.Counter(QuestType.KillZombies, -1, 2);
        Record.questMissionData!.Remove(2);
        Record.questMissionData[9999] = new QuestData { questId = 9999, questType = QuestType.Reload, counterObjective = 1 };
        Game.SaveGameLocal();
        Start();
        Quests.Init();
        Assert.Equal([1, 4, 3], Record.questMissionData!.Keys);
        Assert.Equal(2, Record.questMissionData[3].currCounter);
    }
}
