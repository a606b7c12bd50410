namespace QProject;

public sealed partial class EventQuestData
{
    /// <summary>A quest from saved values.</summary>
    public static EventQuestData createEventQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);
}
