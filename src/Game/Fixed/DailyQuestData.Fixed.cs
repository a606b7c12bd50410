namespace QProject;

public sealed partial class DailyQuestData
{
    /// <summary>Creates a quest from saved values.</summary>
    public static DailyQuestData createDailyQuestData(int questType, int descriptionId, int objectId, int counterObjective,
        int curCounter, int oldCounter, int rewardMoney, int rewardGold, int difficulty, int status) =>
        From([questType, descriptionId, objectId, counterObjective, curCounter, oldCounter, rewardMoney, rewardGold, difficulty, status]);

    /// <summary>Creates a new quest from a row of the difficulty's table.</summary>
    public static DailyQuestData createDailyQuestData(UserData userDT, int difficulty, int index) =>
        createDailyQuestData(userDT, difficulty, Tables.configDailyQuest[difficulty].GetQuest(index));

    /// <summary>Applies the type and the goal from a row of the difficulty's table.</summary>
    public DailyQuestData checkDailyQuestData(int difficulty, int index)
    {
        var row = Tables.configDailyQuest[difficulty].GetQuest(index);
        (questType, counterObjective) = ((DailyQuestType)row.questType, row.counter);
        return this;
    }
}
