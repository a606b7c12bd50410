namespace QProject;

public enum DailyQuestStatus
{
    NEW = 0,
    /// <summary>Finished, but the reward has not been claimed.</summary>
    DONE = 1,
    CLAIMED = 2,
}
