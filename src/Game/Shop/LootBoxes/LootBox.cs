namespace QProject;

/// <summary>A crate in one of the player's slots.</summary>
public sealed class LootBox(LootBoxType type, long openTime, LootBoxStatus status)
{
    public LootBoxType Type = type;
    /// <summary>Local time in ticks at which a waiting crate can be opened.</summary>
    public long TimeOpen = openTime;
    public LootBoxStatus Status = status;
}
