using Morvane.Engine;

namespace QProject;

// Rewards of the daily quests.
public sealed partial class DailyQuestManager
{
    const int MaxQuestsForBigReward = 6;
    public const int GOLD_FINISH_ALL_QUEST = 15;

    const string Source = "daily quest";

    public static int NUM_QUEST_TO_CLAIM_GOLD => GetRequiredCount(Quests.Count);

    /// <summary>Returns how many of the day's quests must be finished for the big reward. Event quests follow the same rule.</summary>
    internal static int GetRequiredCount(int questCount) => questCount == 0 ? MaxQuestsForBigReward : Math.Min(questCount, MaxQuestsForBigReward);

    public static int CountFinishedQuest() => Quests.Count(static quest => quest.IsClaimable || quest.IsClaimed);

    public static int CountFinishedQuestButNotClaimed() => Quests.Count(static quest => quest.IsClaimable);

    /// <summary>Index of the first quest that can be claimed; -1 if there is none.</summary>
    public static int GetIndexQuestCompleteButNotClaimed() => Quests.FindIndex(static quest => quest.IsClaimable);

    public static List<DailyQuestData> GetIncompleteQuest() => Quests.FindAll(static quest => quest.status == DailyQuestStatus.NEW);

    public void Claim(DailyQuestData questData)
    {
        if (!questData.IsClaimable)
            return;
        questData.status = DailyQuestStatus.CLAIMED;
        QNofitication.instance.RemoveWaiting(NotifycationType.DailyQuest);
        Game.Grant([new Reward(RewardKind.Cash, questData.rewardMoney), new Reward(RewardKind.Gold, questData.rewardGold)], Source);
        Game.CallQuestComplete();
        Trace.Event("daily-quests", $"claimed={questData.questType} cash={questData.rewardMoney} gold={questData.rewardGold}");
        Report(questData);
    }

    static void Report(DailyQuestData quest)
    {
        var rewards = new List<DNAPackageReward>();
        if (quest.rewardMoney > 0)
            rewards.Add(DNAPackageReward.FromPrice(PriceType.PriceTypeGame, quest.rewardMoney));
        if (quest.rewardGold > 0)
            rewards.Add(DNAPackageReward.FromPrice(PriceType.PriceTypePay, quest.rewardGold));
        Game.deltaDNATrackingManager.OrNull()?.AchievementQuestRecord(quest.questType.ToString(), DNAAchievementType.DAILY, rewards);
        if (Game.trackingManager.OrNull() is not { } tracking)
            return;
        tracking.LogGA_SourceCash(quest.rewardMoney, TrackingManager.GAGameLocation.DAILYQUEST);
        tracking.LogGA_SourceGold(quest.rewardGold, TrackingManager.GAGameLocation.DAILYQUEST);
        tracking.LogFBDailyQuestComplete((int)quest.questType, quest.rewardMoney, quest.rewardGold, CountFinishedQuest());
        tracking.LogFBReceiveGold(TrackingManager.GoldReceivedSource.DAILY_QUEST, quest.rewardGold);
    }

    public static bool CanClaimBigReward() => CountFinishedQuest() >= NUM_QUEST_TO_CLAIM_GOLD && !Record.dailyQuestClaimedBigReward;

    public void ClaimBigReward()
    {
        if (!CanClaimBigReward())
            return;
        Record.dailyQuestClaimedBigReward = true;
        Game.Grant(new Reward(RewardKind.Gold, GOLD_FINISH_ALL_QUEST), Source);
        if (Game.trackingManager.OrNull() is not { } tracking)
            return;
        tracking.LogFBDailyQuestGetBigReward(GOLD_FINISH_ALL_QUEST, CountFinishedQuest());
        tracking.LogGA_SourceGold(GOLD_FINISH_ALL_QUEST, TrackingManager.GAGameLocation.DAILYQUEST);
        tracking.LogFBReceiveGold(TrackingManager.GoldReceivedSource.DAILY_QUEST_BIGREWARDS, GOLD_FINISH_ALL_QUEST);
    }
}
