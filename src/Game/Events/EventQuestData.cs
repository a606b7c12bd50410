namespace QProject;

/// <summary>One of the live event's quests.</summary>
public sealed class EventQuestData : DrawnQuestData<EventQuestType, EventQuestDifficulty, EventQuestStatus>
{
    /// <summary>A quest from saved values.</summary>
    public static EventQuestData createEventQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);

    internal static EventQuestData From(int[] values) => new() { Values = values };
}
