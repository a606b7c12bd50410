namespace QProject;

// What quests and ranks report.
public sealed partial class TrackingManager
{
    /// <summary>A quest was handed out.</summary>
    public void QuestReceived(QuestRecord quest) { }

    /// <summary>A quest was claimed.</summary>
    /// <param name="skipped">For money instead of deeds.</param>
    public void QuestCompleted(QuestRecord quest, bool skipped, int price, PriceType priceType) { }

    public void RankUp() { }

    public void LogFBUIQuestClick(string location, bool isMainQuest) { }
}
