using Morvane.Engine;

namespace QProject;

/// <summary>
/// Manages the chain of rank quests. The player always has a few of them; each finished one is replaced by the next, and
/// their skulls raise the player's rank. The quests are stored in the record.
/// </summary>
public sealed partial class QuestManager : Component
{
    const int QuestsAtOnce = 3;

    /// <summary>Repeatable quests, which require more with each repetition.</summary>
    readonly List<QuestRecord> listQuestLoop = [];

    static ConfigQuest Table => Tables.configQuest;

    static QuestMissionRecord? Rank => Tables.configQuestMission.GetMissionRecord(Game.levelQuestMission);

    /// <summary>Assigns the first quests to a new player. For other players, updates the quests from the table.</summary>
    public void Init()
    {
        if (listQuestLoop.Count == 0)
            listQuestLoop.AddRange(Table.Where(quest => quest.loop != 0));
        if (Record.questMissionData is not { } quests)
        {
            Begin();
            return;
        }
        AddNewQuestIds();
        // Replaces quests that the table no longer contains.
        foreach (int removedId in quests.Keys.Where(id => quests[id].checkQuestData(id) == null).ToList())
            if (GetNextQuest() is { } next)
            {
                quests.Remove(removedId, out var removed);
                AssignQuest(next);
                if (removed is { IsDone: true, rewarded: false })
                    quests[next.questId].Finish();              // the reward of the old quest has not been paid yet
            }
    }

    void Begin()
    {
        Record.questReceivedStatus = [];
        Record.questLoopCount = [];
        Record.achievementLoopCount = [];
        AddNewQuestIds();
        Game.levelQuestMission = DataPlayerDefault.Default_Level;
        Game.currSkull = 0;
        Record.questMissionData = [];
        for (int i = 0; i < QuestsAtOnce && Rank != null; i++)
            if (GetNextQuest() is { } next)
                AssignQuest(next);
    }

    static void AddNewQuestIds()
    {
        foreach (var quest in Table)
            Record.questReceivedStatus.TryAdd(quest.questId, false);
    }

    static void AssignQuest(QuestRecord quest)
    {
        Record.questMissionData![quest.questId] = QuestData.createQuestData(quest.questId)!;
        Record.questReceivedStatus[quest.questId] = true;
        Game.trackingManager.OrNull()?.QuestReceived(quest);
    }

    /// <summary>
    /// Returns the first quest that was never assigned and differs from the running ones, or else a random repeatable one.
    /// Call it only to assign the quest, because it also counts the repetition.
    /// </summary>
    public QuestRecord? GetNextQuest()
    {
        foreach (var (id, isReceived) in Record.questReceivedStatus)
            if (!isReceived && !IsExistedQuestType(id) && Table.GetQuest(id) is { } next)
                return next;
        var available = listQuestLoop.FindAll(quest => !Record.questMissionData!.ContainsKey(quest.questId));
        if (available.Count == 0)
            return null;
        var drawn = available[QSystem.random.Next(0, available.Count)];
        // Incremented first, because the new quest's goal depends on it.
        Record.questLoopCount[drawn.questId] = Record.questLoopCount.GetValueOrDefault(drawn.questId) + 1;
        return drawn;
    }

    /// <summary>Whether a running quest requires the same action with the same object.</summary>
    public bool IsExistedQuestType(int questId)
    {
        if (Table.GetQuest(questId) is not { } candidate)
            return false;
        foreach (int id in Record.questMissionData!.Keys)
            if (Table.GetQuest(id) is { } running && running.questType == candidate.questType && running.idObject == candidate.idObject)
                return true;
        return false;
    }

    public QuestData? GetQuestData(int questId) => Record.questMissionData?.GetValueOrDefault(questId);

    /// <summary>Replaces a claimed quest with the next one. If there is none, the claimed one stays.</summary>
    public void ReceiveQuest(QuestRecord oldQuest, out QuestRecord? newquest)
    {
        // A repeatable quest may be chosen again immediately.
        if (oldQuest.loop != 0)
            Record.questMissionData!.Remove(oldQuest.questId);
        newquest = GetNextQuest();
        if (newquest == null)
            return;
        Record.questMissionData!.Remove(oldQuest.questId);
        AssignQuest(newquest);
    }

    /// <summary>Raises the rank if there are enough skulls. The remaining ones count towards the next rank.</summary>
    public void FinishQuest()
    {
        if (Rank is not { } rank || Game.currSkull < rank.SkullsNeeded
            || Tables.configLevelUp.GetConfigByLevel(Game.levelQuestMission + 1) is not { } next)
            return;
        Game.levelQuestMission++;
        Game.currSkull -= rank.SkullsNeeded;
        QuestManagerUpdateReward();
        Game.deltaDNATrackingManager.OrNull()?.PreLevelUp(Game.level, next);
        Game.trackingManager.OrNull()?.RankUp();
        AppsflyerEventTracking.TrackEventRankUp(Game.level);
    }

    /// <summary>Updates the rewards of the running quests, which grow with the rank.</summary>
    public void QuestManagerUpdateReward()
    {
        if (Rank == null)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (Table.GetQuest(quest.questId) is { } row)
                quest.rewardPaymentMoney = GetCashReward(row);
    }

    /// <summary>Returns the quest's share of its rank's cash, in proportion to its skulls.</summary>
    internal static int GetCashReward(QuestRecord quest) =>
        Rank is { } rank ? (int)((float)rank.totalReward / rank.SkullsNeeded * quest.skull) : 0;

    /// <summary>Finishes a quest that the player has paid to skip.</summary>
    public void SetCompletedQuest(int questId)
    {
        if (GetQuestData(questId) is not { } quest)
            return;
        quest.Finish();
        Record.skippedQuest.Add(questId);
    }
}
