namespace QProject;

/// <summary>Objects that fly through a battle until the player shoots them down.</summary>
public enum eLuckyGift
{
    Gift = 0,
    /// <summary>Stops all the others for a while.</summary>
    SlowDownGift = 1,
    PlusTime = 2,
}
