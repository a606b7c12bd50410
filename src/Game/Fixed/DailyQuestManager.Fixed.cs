namespace QProject;

public sealed partial class DailyQuestManager
{
    public void Counter(DailyQuestType type) => _Counter(type, 1);
}
