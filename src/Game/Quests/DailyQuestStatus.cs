namespace QProject;

public enum DailyQuestStatus
{
    NEW = 0,
    /// <summary>Finished, its reward not yet taken.</summary>
    DONE = 1,
    CLAIMED = 2,
}
