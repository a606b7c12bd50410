namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class DailyQuestManager
{
    public void Counter(DailyQuestType type) => _Counter(type, 1);
}
