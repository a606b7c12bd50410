namespace QProject;

/// <summary>One of today's daily quests.</summary>
public sealed class DailyQuestData
{
    public DailyQuestType questType;
    /// <summary>Text ids of the description and of the object that it names.</summary>
    public int descriptionId;
    public int objectId;
    /// <summary>The count needed.</summary>
    public int counterObjective;
    public int curCounter;
    public int oldCounter;
    public int rewardMoney;
    public int rewardGold;
    public DailyQuestDifficulty difficulty;
    public DailyQuestStatus status;

    /// <summary>A quest from saved values.</summary>
    public static DailyQuestData createDailyQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) => new()
        {
            questType = (DailyQuestType)questType,
            descriptionId = descriptionId,
            objectId = objectId,
            counterObjective = counterObjective,
            curCounter = curCounter,
            oldCounter = oldCounter,
            rewardMoney = rewardMoney,
            rewardGold = rewardGold,
            difficulty = (DailyQuestDifficulty)difficulty,
            status = (DailyQuestStatus)status,
        };

    /// <summary>All fields in their order, as saves keep them.</summary>
    internal int[] Values => [(int)questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney,
        rewardGold, (int)difficulty, (int)status];

    internal static DailyQuestData From(int[] values) => createDailyQuestData(values[0], values[1], values[2], values[3], values[4],
        values[5], values[6], values[7], values[8], values[9]);
}
