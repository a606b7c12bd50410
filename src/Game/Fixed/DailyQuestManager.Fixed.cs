namespace QProject;

public sealed partial class DailyQuestManager
{
    public void Counter(DailyQuestType type) => _Counter(type, 1);

    /// <summary>Pays the quest at an index of the list, if there is one.</summary>
    public void Claim(int index)
    {
        if (Quests.ElementAtOrDefault(index) is { } quest)
            Claim(quest);
    }
}
