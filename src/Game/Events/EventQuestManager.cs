using Morvane.Engine;

namespace QProject;

/// <summary>Manages the quests of the live event.</summary>
public sealed partial class EventQuestManager : Component
{
    const int QuestsPerDifficulty = 3;

    /// <summary>Creates the event's quests if there are none.</summary>
    /// <param name="force">Whether a new day has begun, which replaces all quests.</param>
    public void Init(bool force)
    {
        if (!force && Quests.Count > 0)
            return;
        Record.eventQuestData = [.. Tables.configEventQuest
            .Select(static (row, index) => EventQuestData.createEventQuestData(Record, index / QuestsPerDifficulty, row))
            .OrderBy(static quest => quest.questType)];
        Record.eventQuestClaimedBigReward = false;
        Game.CallResetEventQuest();
    }

    /// <summary>
    /// Called when the event's table has loaded. Updates the requirements and rewards of saved quests.
    /// Some rows differ only in their difficulty.
    /// </summary>
    public void UpdateQuestInfo()
    {
        var rows = Tables.configEventQuest.records;
        if (Quests.Count == 0)
            return;
        if (Quests.Count != rows.Count)
            Init(force: true);
        foreach (var (index, row) in rows.Index())
            Quests.Find(quest => (int)quest.questType == row.questType && quest.objectId == row.objId
                && quest.difficulty == EventQuestData.DifficultyOf(index / QuestsPerDifficulty))?.UpdateQuest(Record, row);
    }

    /// <summary>Counts an action for every open quest that requires it.</summary>
    /// <param name="objectId">Id of the object; -1 for quests that accept any. For gold it is the amount.</param>
    public void Counter(EventQuestType type, int count, int objectId)
    {
        if (EventStatics.Form == EventForm.FORM1 && !QTutorialManager.isTutorialPlay
            && Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true)
            _Counter(type, count, objectId);
    }

    static void _Counter(EventQuestType type, int count, int objectId)
    {
        foreach (var quest in GetIncompleteQuest())
        {
            bool isMatch = type == EventQuestType.GetGoldInCasino ? objectId >= quest.objectId : objectId == quest.objectId;
            if (quest.questType != type || !isMatch || (quest.curCounter += count) < quest.counterObjective)
                continue;
            quest.curCounter = quest.counterObjective;
            quest.status = quest.rewardMoney != 0 || quest.rewardGold != 0 ? EventQuestStatus.DONE : EventQuestStatus.CLAIMED;
            Game.isGameResourceChanged = true;
            Game.CallQuestComplete();
            if (type != EventQuestType.Complete2EventQuest)
                _Counter(EventQuestType.Complete2EventQuest, 1, -1);
            ShowNotifySuccess(quest);
        }
    }

    static void ShowNotifySuccess(EventQuestData quest) => QNofitication.instance.ShowEventQuest(QUtil.GetString(TextId.EventQuest), quest.Description);
}
