namespace QProject;

public sealed partial class TrackingManager
{
    const int MaxDailyQuestReward = 200, AllDailyQuestsReward = 15;

    public void LogFBUIQuestClick(string location, bool isMainQuest) => Send(FBEvent.UI_QUEST_CLICK, new()
    {
        { "Location", location },
        { "Action", isMainQuest ? "MainQuest" : "DailyQuest" },
    });

    public void LogFBDailyQuestComplete(int type, int rewardMoney, int rewardGold, int numQuestFinished)
    {
        int plausibleAmount = FilterPlausible(rewardGold, MaxDailyQuestReward);
        Send(FBEvent.DAILY_QUEST_COMPLETE, new()
        {
            customer,
            { "InputGoldReward", rewardGold },
            { "RewardGold", plausibleAmount },
            { "RewardMoney", rewardMoney },
            { "QuestId", type },
            { "NumQuestFinish", numQuestFinished },
        }, plausibleAmount);
    }

    /// <summary>
    /// Reports that all quests of the day are completed. The sum uses the reward from the rules, not the amount paid.
    /// </summary>
    public void LogFBDailyQuestGetBigReward(int rewardGold, int numQuestFinished) => Send(FBEvent.DAILY_QUEST_GET_BIG_REWARD, new()
    {
        customer,
        { "InputGoldReward", rewardGold },
        { "RewardGold", AllDailyQuestsReward },
        { "NumQuestFinish", numQuestFinished },
    }, AllDailyQuestsReward);
}
