namespace QProject;

public sealed partial class TrackingManager
{
    public void LogFBUIQuestClick(string location, bool isMainQuest) { }

    public void LogFBDailyQuestComplete(int type, int rewardMoney, int rewardGold, int numQuestFinished) { }

    public void LogFBDailyQuestGetBigReward(int rewardGold, int numQuestFinished) { }
}
