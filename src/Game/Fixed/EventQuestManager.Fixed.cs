namespace QProject;

public sealed partial class EventQuestManager
{
    /// <summary>Returns the index of the first quest that can be claimed; -1 for none.</summary>
    public static int GetIndexQuestCompleteButNotClaimed() => Quests.FindIndex(static quest => quest.IsClaimable);

    /// <summary>Pays the quest at an index of the list, if there is one.</summary>
    public void Claim(int index)
    {
        if (Quests.ElementAtOrDefault(index) is { } quest)
            Claim(quest);
    }
}
