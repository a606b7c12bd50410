namespace QProject;

/// <summary>A reminder to a player who is away.</summary>
public sealed class NotificationRecord
{
    [Unique] public int index;
    public string title = "";

    /// <summary>The hour of the day, or for recalls the days away.</summary>
    public int time;

    /// <summary>Paid to those who come back.</summary>
    public int rewardGold, rewardCash;
}
