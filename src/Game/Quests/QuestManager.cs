using Morvane.Engine;

namespace QProject;

/// <summary>
/// Keeps the chain of rank quests: the player always works on a few of them, each finished one gives way to the next, and their
/// skulls raise the player's rank. The quests lie in the record.
/// </summary>
public sealed partial class QuestManager : Component
{
    const int QuestsAtOnce = 3;

    /// <summary>Quests that may come again, each time asking for more.</summary>
    readonly List<QuestRecord> listQuestLoop = [];

    static ConfigQuest Table => Tables.configQuest;

    static QuestMissionRecord? Rank => Tables.configQuestMission.GetMissionRecord(Game.levelQuestMission);

    /// <summary>Gives a new player the first quests, and brings those of others up to date with the table.</summary>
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
        foreach (int stale in quests.Keys.Where(id => quests[id].checkQuestData(id) == null).ToList())
            if (GetNextQuest() is { } next)
            {
                quests.Remove(stale, out var gone);
                HandOut(next);
                if (gone is { IsDone: true, rewarded: false })
                    quests[next.questId].Finish();              // the player has still to be paid for it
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
                HandOut(next);
    }

    static void AddNewQuestIds()
    {
        foreach (var quest in Table)
            Record.questReceivedStatus.TryAdd(quest.questId, false);
    }

    static void HandOut(QuestRecord quest)
    {
        Record.questMissionData![quest.questId] = QuestData.createQuestData(quest.questId)!;
        Record.questReceivedStatus[quest.questId] = true;
        Game.trackingManager.OrNull()?.QuestReceived(quest);
    }

    /// <summary>The first quest that was never given and asks for something else than the running ones; then one that may come again.</summary>
    public QuestRecord? GetNextQuest()
    {
        foreach (var (id, isReceived) in Record.questReceivedStatus)
            if (!isReceived && !IsExistedQuestType(id) && Table.GetQuest(id) is { } next)
                return next;
        var waiting = listQuestLoop.FindAll(quest => !Record.questMissionData!.ContainsKey(quest.questId));
        if (waiting.Count == 0)
            return null;
        var drawn = waiting[QSystem.random.Next(0, waiting.Count)];
        // Counted first: the quest that is made of it asks for more already.
        Record.questLoopCount[drawn.questId] = Record.questLoopCount.GetValueOrDefault(drawn.questId) + 1;
        return drawn;
    }

    /// <summary>A running quest asks for the same deed on the same object.</summary>
    public bool IsExistedQuestType(int questId)
    {
        if (Table.GetQuest(questId) is not { } wanted)
            return false;
        foreach (int id in Record.questMissionData!.Keys)
            if (Table.GetQuest(id) is { } running && running.questType == wanted.questType && running.idObject == wanted.idObject)
                return true;
        return false;
    }

    public QuestData? GetQuestData(int questId) => Record.questMissionData?.GetValueOrDefault(questId);

    /// <summary>Puts the next quest in the place of a claimed one, which stays when there is none.</summary>
    public void ReceiveQuest(QuestRecord oldQuest, out QuestRecord? newquest)
    {
        // One that may come again is free to come again at once.
        if (oldQuest.loop != 0)
            Record.questMissionData!.Remove(oldQuest.questId);
        newquest = GetNextQuest();
        if (newquest == null)
            return;
        Record.questMissionData!.Remove(oldQuest.questId);
        HandOut(newquest);
    }

    /// <summary>Raises the rank for its skulls. Those that are left count towards the next one.</summary>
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

    /// <summary>A new rank pays more for the quests that are running.</summary>
    public void QuestManagerUpdateReward()
    {
        if (Rank == null)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (Table.GetQuest(quest.questId) is { } row)
                quest.rewardPaymentMoney = ShareOf(row);
    }

    /// <summary>What a quest pays of its rank's cash, by its skulls.</summary>
    internal static int ShareOf(QuestRecord quest) =>
        Rank is { } rank ? (int)((float)rank.totalReward / rank.SkullsNeeded * quest.skull) : 0;

    /// <summary>The player paid for having it done.</summary>
    public void SetCompletedQuest(int questId)
    {
        if (GetQuestData(questId) is not { } quest)
            return;
        quest.Finish();
        Record.skippedQuest.Add(questId);
    }
}
