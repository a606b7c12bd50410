namespace QProject;

public sealed partial class DailyQuestData
{
    /// <summary>A quest from saved values.</summary>
    public static DailyQuestData createDailyQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);
}
