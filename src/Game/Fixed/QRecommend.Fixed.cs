namespace QProject;

public sealed partial class QRecommend
{
    /// <summary>Shows the box with its current text. It opens the quests of the event.</summary>
    public void ShowEventRecommend(List<EventQuestData> eventQuest)
    {
        tab = GuiQuestEvent.QuestSubTab.Event;
        group.SetActive(true);
    }
}
