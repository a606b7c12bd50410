namespace QProject;

/// <summary>A crate in one of the player's slots.</summary>
public sealed class LootBox(LootBoxType type, long timeopen, LootBoxStatus status)
{
    public LootBoxType Type = type;
    /// <summary>Local time in ticks at which a waiting crate can be opened.</summary>
    public long TimeOpen = timeopen;
    public LootBoxStatus Status = status;
}
