namespace QProject;

/// <summary>One running rank quest.</summary>
public sealed class QuestData
{
    public int questId;
    public QuestType questType;
    /// <summary>The count needed.</summary>
    public int counterObjective;
    public int currCounter;
    public int oldCounter;
    /// <summary>The gun, zombie or boost that the deed must concern; -1 for any.</summary>
    public int idObject;
    /// <summary>Cash paid when the quest is claimed.</summary>
    public int rewardPaymentMoney;
    public bool rewarded;
    /// <summary>Battles since skipping the quest was last offered.</summary>
    public int oneTimeOffer;

    internal bool IsDone => currCounter >= counterObjective;

    /// <summary>Asks for this deed and is not done yet.</summary>
    internal bool IsOpen(QuestType type) => questType == type && !IsDone;

    /// <summary>A quest as it is handed out; null for one that the table does not have.</summary>
    public static QuestData? createQuestData(int questId) => Tables.configQuest.GetQuest(questId) is { } row
        ? createQuestData(questId, row.questType, row.counter, 0, 0, row.idObject, QuestManager.ShareOf(row), false, 0)
        : null;

    /// <summary>
    /// Takes what it asks for from the table, which may have changed; null when the quest is gone from there. What was done stays done.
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

    /// <summary>A quest from saved values.</summary>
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
