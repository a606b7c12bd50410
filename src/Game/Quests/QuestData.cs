namespace QProject;

/// <summary>One running rank quest.</summary>
public sealed class QuestData
{
    public int questId;
    public QuestType questType;
    /// <summary>The required count.</summary>
    public int counterObjective;
    public int currCounter;
    /// <summary>Part of the save, but the game never changes it: it is 0 in every new quest.</summary>
    public int oldCounter;
    /// <summary>Id of the required gun, zombie or boost; -1 for any.</summary>
    public int idObject;
    /// <summary>Cash paid when the quest is claimed.</summary>
    public int rewardPaymentMoney;
    public bool rewarded;
    /// <summary>Battles since skipping the quest was last offered.</summary>
    public int oneTimeOffer;

    internal bool IsDone => currCounter >= counterObjective;

    /// <summary>Whether the quest counts this type of action and is not finished.</summary>
    internal bool IsOpen(QuestType type) => questType == type && !IsDone;

    /// <summary>Creates a new quest; null if the table does not have it.</summary>
    public static QuestData? createQuestData(int questId) => Tables.configQuest.GetQuest(questId) is { } row
        ? createQuestData(questId, row.questType, row.counter, currCounter: 0, oldCounter: 0, row.idObject,
            QuestManager.GetCashReward(row), rewarded: false, oneTimeOffer: 0)
        : null;

    /// <summary>
    /// Updates the requirements from the table; a finished quest stays finished. Returns
    /// null if the table no longer has the quest.
    /// </summary>
    public QuestData? checkQuestData(int questId)
    {
        if (Tables.configQuest.GetQuest(questId) is not { } row)
            return null;
        bool wasDone = IsDone;
        (questType, counterObjective, idObject) = ((QuestType)row.questType, row.counter, row.idObject);
        if (wasDone)
            Finish();
        return this;
    }

    internal void Finish() => currCounter = counterObjective;

    /// <summary>Creates a quest from saved values.</summary>
    public static QuestData createQuestData(int questId, int questType, int counterObjective, int currCounter, int oldCounter,
        int idObject, int rewardPaymentMoney, bool rewarded, int oneTimeOffer) => new()
        {
            questId = questId,
            questType = (QuestType)questType,
            counterObjective = counterObjective,
            currCounter = currCounter,
            oldCounter = oldCounter,
            idObject = idObject,
            rewardPaymentMoney = rewardPaymentMoney,
            rewarded = rewarded,
            oneTimeOffer = oneTimeOffer,
        };
}
