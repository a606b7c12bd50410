namespace QProject;

/// <summary>What flies through a battle until somebody shoots it down.</summary>
public enum eLuckyGift
{
    Gift = 0,
    /// <summary>Stops all the others for a while.</summary>
    SlowDownGift = 1,
    PlusTime = 2,
}
