namespace QProject;

public sealed partial class EventQuestData
{
    /// <summary>Creates a quest from saved values.</summary>
    public static EventQuestData createEventQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);

    /// <summary>Creates a new quest from a row of the event's table; null if there is no such row.</summary>
    public static EventQuestData? createEventQuestData(UserData player, int difficulty, int index) =>
        Tables.configEventQuest.records.ElementAtOrDefault(index) is { } row ? createEventQuestData(player, difficulty, row) : null;

    /// <summary>Applies the type and the goal from a row of the event's table. Returns null if there is no such row.</summary>
    /// <param name="difficulty">Not used, because there is only one table.</param>
    public EventQuestData? checkEventQuestData(int difficulty, int index)
    {
        if (Tables.configEventQuest.records.ElementAtOrDefault(index) is not { } row)
            return null;
        (questType, counterObjective) = ((EventQuestType)row.questType, row.counter);
        return this;
    }
}
