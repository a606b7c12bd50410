using Morvane.Engine;

namespace QProject;

/// <summary>Keeps the quests of the live event.</summary>
public sealed partial class EventQuestManager : Component
{
    const int QuestsPerDifficulty = 3;

    static QSystem Game => SingletonMono<QSystem>.instance;

    /// <summary>Makes the event's quests when there are none.</summary>
    /// <param name="force">A new day has come: those that are left make room.</param>
    public void Init(bool force)
    {
        if (!force && Quests.Count > 0)
            return;
        Game.userData.eventQuestData = [.. ConfigManager.instance.configEventQuest
            .Select(static (row, place) => EventQuestData.createEventQuestData(Game.userData, place / QuestsPerDifficulty, row))
            .OrderBy(static quest => quest.questType)];
        Game.userData.eventQuestClaimedBigReward = false;
        Game.CallResetEventQuest();
    }

    /// <summary>Counts a deed for every open quest that asks for it; -1 is any object.</summary>
    public void Counter(EventQuestType type, int count, int objectId)
    {
        if (Game.lazyEventController.OrNull()?.isValidEventTime() != true || EventStatics.Form != 1 || QTutorialManager.isTutorialPlay)
            return;
        foreach (var quest in Game.userData.eventQuestData)
            if (quest.status == EventQuestStatus.NEW && quest.questType == type && quest.objectId == objectId)
                quest.curCounter = Math.Min(quest.curCounter + count, quest.counterObjective);
    }
}
