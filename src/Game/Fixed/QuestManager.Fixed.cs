namespace QProject;

public sealed partial class QuestManager
{
    public void Counter(QuestType type) => _Counter(type, -1, 1);

    public void Counter(QuestType type, int idObject) => _Counter(type, idObject, 1);

    /// <summary>Sets the count of quests for one gun or kind of zombie. Here the count can also decrease.</summary>
    public void CheckProperty(QuestType type, int idObject, int value)
    {
        if (!IsCounting)
            return;
        foreach (var quest in Record.questMissionData!.Values)
            if (quest.IsOpen(type) && quest.idObject == idObject)
                SetCounter(quest, value);
    }
}
