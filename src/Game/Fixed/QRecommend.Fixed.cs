namespace QProject;

public sealed partial class QRecommend
{
    /// <summary>The box leads to the event's quests, whatever it says.</summary>
    public void ShowEventRecommend(List<EventQuestData> eventQuest)
    {
        tab = GuiQuestEvent.QuestSubTab.Event;
        group.SetActive(true);
    }
}
