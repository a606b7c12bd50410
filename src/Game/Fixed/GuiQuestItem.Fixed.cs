namespace QProject;

public sealed partial class GuiQuestItem
{
    /// <summary>Shows a quest on a card of a list.</summary>
    public void ItemQShow(GuiQuestEvent handler, int questID)
    {
        parentHandler = handler;
        RefreshInfo(questID);
    }
}
