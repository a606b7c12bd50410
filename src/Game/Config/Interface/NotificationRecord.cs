namespace QProject;

/// <summary>A notification for players who are away.</summary>
public sealed class NotificationRecord
{
    [Unique] public int index;
    public string title = "";

    /// <summary>The hour of the day; for recalls the number of days that the player has been away.</summary>
    public int time;

    /// <summary>Reward for players who come back.</summary>
    public int rewardGold, rewardCash;
}
