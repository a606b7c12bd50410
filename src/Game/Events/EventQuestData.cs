namespace QProject;

/// <summary>One of the live event's quests.</summary>
public sealed class EventQuestData
{
    public EventQuestType questType;
    public int descriptionId;
    /// <summary>The object that the deed must concern.</summary>
    public int objectId;
    /// <summary>The count needed.</summary>
    public int counterObjective;
    public int curCounter;
    public int oldCounter;
    /// <summary>Event tokens paid when the quest is claimed.</summary>
    public int rewardMoney;
    public int rewardGold;
    public EventQuestDifficulty difficulty;
    public EventQuestStatus status;

    /// <summary>A quest from saved values.</summary>
    public static EventQuestData createEventQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) => new()
        {
            questType = (EventQuestType)questType,
            descriptionId = descriptionId,
            objectId = objectId,
            counterObjective = counterObjective,
            curCounter = curCounter,
            oldCounter = oldCounter,
            rewardMoney = rewardMoney,
            rewardGold = rewardGold,
            difficulty = (EventQuestDifficulty)difficulty,
            status = (EventQuestStatus)status,
        };

    /// <summary>All fields in their order, as saves keep them.</summary>
    internal int[] Values => [(int)questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney,
        rewardGold, (int)difficulty, (int)status];

    internal static EventQuestData From(int[] values) => createEventQuestData(values[0], values[1], values[2], values[3], values[4],
        values[5], values[6], values[7], values[8], values[9]);
}
