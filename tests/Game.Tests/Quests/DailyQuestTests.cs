using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

public class DailyQuestTests : GameTest
{
    DailyQuestManager Manager => Game.dailyQuestManager!;

    List<DailyQuestData> Quests => Record.dailyQuestData;

    public DailyQuestTests() => Record.level = 10;

    void CompleteQuests(int count)
    {
        foreach (var quest in Quests.Take(count).ToList())
            Manager.Counter(quest.questType, quest.counterObjective + 1);
    }

    [Fact]
    public void Daily_quests_vary_in_all_difficulties_and_use_every_row()
    {
        var drawn = new HashSet<int>();
        for (int day = 0; day < 300; day++)
        {
            Manager.Init(force: true);
            Assert.Equal([5, 2, 1], Quests.GroupBy(static quest => quest.difficulty).OrderBy(static group => group.Key).Select(static group => group.Count()));
            Assert.Equal(8, Quests.Select(static quest => quest.descriptionId).Distinct().Count());
            Assert.Equal(Quests.Order(Comparer<DailyQuestData>.Create(static (one, other) => one.questType.CompareTo(other.questType))), Quests);
            drawn.UnionWith(Quests.Select(static quest => quest.descriptionId));
        }
        Assert.Equal(ConfigManager.instance.configDailyQuest.Sum(static table => table.records.Count), drawn.Count);
    }

    [Fact]
    public void Too_small_weights_do_not_block_the_draw()
    {
        foreach (var row in ConfigManager.instance.configDailyQuest[0].records)
            row.rate = 1;
        Manager.Init(force: true);
        Assert.Equal(8, Quests.Count);
    }

    [Theory]
    [InlineData(8, 1, 200, 200 + 10 * 100)]
    [InlineData(7, 1, 200, 5000 + 10 * 100)]         // an older balance version
    [InlineData(7, 1, 0, 10 * 100)]
    [InlineData(8, 0, 200, 200 + 100)]
    public void Quests_pay_by_rank_where_their_row_says_so(int version, byte useRank, int bonus, int cash)
    {
        Record.newUserVersion = version;
        var quest = DailyQuestData.createDailyQuestData(Record, 0, new DailyQuestRecord { useRank = useRank, money = 100, moneyBonus = bonus });
        Assert.Equal((cash, DailyQuestDifficulty.EASY), (quest.rewardMoney, quest.difficulty));
    }

    [Fact]
    public void Rewards_are_paid_once_also_after_a_crash()
    {
        Assert.False(DailyQuestManager.CanClaimBigReward());        // no quests have been drawn yet
        Manager.Init(force: true);
        CompleteQuests(6);
        Record.payMoney = Record.gameMoney = 0;
        int cash = Quests.Sum(static quest => quest.IsClaimable ? quest.rewardMoney : 0),
            gold = Quests.Sum(static quest => quest.IsClaimable ? quest.rewardGold : 0);
        for (int i = 0; i < 2; i++)
        {
            foreach (var quest in Quests.ToList())
                Manager.Claim(quest);
            Manager.ClaimBigReward();
        }
        Assert.Equal((cash, gold + DailyQuestManager.GOLD_FINISH_ALL_QUEST), (Game.gameMoney, Game.payMoney));
        Game.SaveGameLocal();
        RestartGame();
        Record.level = 10;
        Manager.Init(force: false);
        Manager.ClaimBigReward();
        Assert.Equal((cash, gold + DailyQuestManager.GOLD_FINISH_ALL_QUEST, 8), (Game.gameMoney, Game.payMoney, Quests.Count));
        Manager.Init(force: true);
        Assert.Equal((0, false), (DailyQuestManager.CountFinishedQuest(), Record.dailyQuestClaimedBigReward));
    }

    [Fact]
    public void Minutes_played_before_the_game_was_closed_still_count()
    {
        Record.dailyQuestData = [DailyQuestData.createDailyQuestData((int)DailyQuestType.PlayGame, 0, 0, 20, 0, 0, 5, 0, 1, 0)];
        foreach (int minutes in (int[])[3, 6])
        {
            Manager.Init(force: false);
            GameLoop.Frame(3 * 60 + 1);
            GameLoop.Frame(1);
            Assert.Equal(minutes, Quests[0].curCounter);
            Game.SaveGameLocal();
            RestartGame();
            Record.level = 10;
            GameLoop.Frame(2 * 60);                 // at the start menu
        }
    }

    [Theory]
    [InlineData(DailyQuestType.ContinuousWin, 3, new[] { 1, 2, 1 }, 1)]                 // only consecutive wins count
    [InlineData(DailyQuestType.ContinuousWin, 3, new[] { 7, 8 }, 2)]                    // but not those before the quest started
    [InlineData(DailyQuestType.MakeGoldFromCasino, 5, new[] { 5 }, 4)]                  // must be exceeded
    [InlineData(DailyQuestType.KillZombies, 10, new[] { 4, 5 }, 9)]
    [InlineData(DailyQuestType.KillZombies, 10, new[] { 4, 9 }, 10)]
    public void Some_actions_add_up_and_others_must_be_done_in_one_go(DailyQuestType type, int objective, int[] amounts, int count)
    {
        Record.dailyQuestData = [DailyQuestData.createDailyQuestData((int)type, 0, 0, objective, 0, 0, 5, 0, 1, 0)];
        foreach (int amount in amounts)
            Manager.Counter(type, amount);
        Assert.Equal(count, Quests[0].curCounter);
    }

    /// <summary>Creates a quest that requires ten actions, of which some have been done.</summary>
    static DailyQuestData CreateQuest(int status, int count, int difficulty) =>
        DailyQuestData.createDailyQuestData(1, 0, 0, 10, count, 0, 0, 0, difficulty, status);

    [Fact]
    public void Quest_lists_start_with_claimable_and_nearly_completed_quests()
    {
        DailyQuestData[] sorted = [CreateQuest(1, 10, 3), CreateQuest(0, 8, 2), CreateQuest(0, 5, 1), CreateQuest(0, 5, 2), CreateQuest(2, 10, 1)];
        Assert.Equal(sorted, sorted.Reverse().Order(Comparer<DailyQuestData>.Create(DrawnQuestData.Compare)));
    }

    [Fact]
    public void A_quest_leads_to_the_easiest_suitable_mission()
    {
        Assert.Equal(DailyQuestAction.NONE, DailyQuestManager.GetQuestAction(DailyQuestType.Headshot).Action);
        var battles = ConfigManager.instance.configBattle.records;
        foreach (int difficulty in (int[])[3, 2])
        {
            var battle = battles.Find(battle => battle.difficultInfo == difficulty && battle.bossID == 0)!;
            Record.dicMission[difficulty] = new MisssionInfo(battle.battleInfoID);
        }
        Assert.Equal((DailyQuestAction.ENTER_MEDIUM_MISSION, false), DailyQuestManager.GetQuestAction(DailyQuestType.Headshot));
        Assert.Equal((DailyQuestAction.ENTER_MEDIUM_MISSION, true), DailyQuestManager.GetQuestAction(DailyQuestType.RepairArmor));
        Assert.Equal(DailyQuestAction.ENTER_HARD_MISSION, DailyQuestManager.GetQuestAction(DailyQuestType.WinHard).Action);
        Assert.Equal(DailyQuestAction.NONE, DailyQuestManager.GetQuestAction(DailyQuestType.WinEasy).Action);
        Assert.Equal(DailyQuestAction.NONE, DailyQuestManager.GetQuestAction(DailyQuestType.KillBoss).Action);
    }
}
