namespace QProject;

public sealed partial class EventQuestData
{
    /// <summary>A quest from saved values.</summary>
    public static EventQuestData createEventQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);

    /// <summary>A new quest from a row of the event's table; null for a row that it has not.</summary>
    public static EventQuestData? createEventQuestData(UserData player, int difficulty, int index) =>
        Tables.configEventQuest.records.ElementAtOrDefault(index) is { } row ? createEventQuestData(player, difficulty, row) : null;

    /// <summary>Takes over what a row of the event's table asks for; null for a row that it has not.</summary>
    /// <param name="difficulty">Of no use here: there is one table for all.</param>
    public EventQuestData? checkEventQuestData(int difficulty, int index)
    {
        if (Tables.configEventQuest.records.ElementAtOrDefault(index) is not { } row)
            return null;
        (questType, counterObjective) = ((EventQuestType)row.questType, row.counter);
        return this;
    }
}
