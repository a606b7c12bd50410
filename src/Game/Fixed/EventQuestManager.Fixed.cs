namespace QProject;

public sealed partial class EventQuestManager
{
    /// <summary>The place of the first quest that can be claimed; -1 for none.</summary>
    public static int GetIndexQuestCompleteButNotClaimed() => Quests.FindIndex(static quest => quest.IsDone);

    /// <summary>Pays the quest at a place of the list, if there is one.</summary>
    public void Claim(int index)
    {
        if (Quests.ElementAtOrDefault(index) is { } quest)
            Claim(quest);
    }
}
