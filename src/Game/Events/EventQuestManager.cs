using Morvane.Engine;

namespace QProject;

/// <summary>Keeps the quests of the live event.</summary>
public sealed partial class EventQuestManager : Component
{
    static QSystem Game => SingletonMono<QSystem>.instance;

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
