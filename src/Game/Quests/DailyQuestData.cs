namespace QProject;

/// <summary>One of today's daily quests.</summary>
public sealed class DailyQuestData : DrawnQuestData<DailyQuestType, DailyQuestDifficulty, DailyQuestStatus>
{
    /// <summary>A quest from saved values.</summary>
    public static DailyQuestData createDailyQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);

    internal static DailyQuestData From(int[] values) => new() { Values = values };
}
