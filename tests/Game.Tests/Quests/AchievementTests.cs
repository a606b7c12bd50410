using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Achievements are counted in the player's record, tier by tier.</summary>
public class AchievementTests : GameTest
{
    QAchievementManager manager;

    static ConfigAchievement Table => ConfigManager.instance.configAchievement;

    public AchievementTests() => manager = StartManager();

    QAchievementManager StartManager()
    {
        Game.achievementManager = Game.AddComponent<QAchievementManager>();
        Game.achievementManager.Init();
        return Game.achievementManager;
    }

    static AchievementRecord GetCurrent(AchievementType type) => QAchievementManager.GetCurrAchievementByType(type)!;

    [Fact]
    public void A_count_that_passes_two_tiers_completes_one_and_is_saved()
    {
        manager._Counter(AchievementType.KillZombie, 100_000);
        var reached = GetCurrent(AchievementType.KillZombie);
        Assert.Equal((reached, 1), (QAchievementManager.GetClaimable(AchievementType.KillZombie), QAchievementManager.CountClaimable()));
        Game.SaveGameLocal();
        RestartGame();
        manager = StartManager();
        Assert.Equal(100_000, Record.currAchievementData![AchievementType.KillZombie]);
        Assert.Equal(reached.achievementId, QAchievementManager.GetClaimable(AchievementType.KillZombie)?.achievementId);
    }

    [Fact]
    public void Best_values_never_decrease_and_types_without_a_tier_are_not_counted()
    {
        manager.CheckProperty(AchievementType.Combo, 7);
        manager.CheckProperty(AchievementType.Combo, 5);
        Assert.Equal(7, Record.currAchievementData![AchievementType.Combo]);
        Record.currAchievementData.Remove(AchievementType.Headshot);
        manager._Counter(AchievementType.Headshot);
        Assert.False(Record.currAchievementData.ContainsKey(AchievementType.Headshot));
    }

    [Fact]
    public void The_last_tier_repeats_with_a_higher_goal()
    {
        var last = Table.First(static tier => tier.loop != 0);
        int first = last.counter;
        Record.listAchievedId!.AddRange(Table.Where(tier => tier.objectiveType == last.objectiveType).Select(static tier => tier.achievementId));
        Assert.Equal((last, first + last.loop), (Table.GetNextAchievementById(last.achievementId), last.counter));
        Assert.Equal(last, GetCurrent((AchievementType)last.objectiveType));
    }
}
