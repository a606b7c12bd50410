namespace QProject;

public enum LootBoxStatus
{
    Locked = 0,
    Waiting = 1,
    Open = 2,
    /// <summary>Only used in the binary record, which also has entries for slots without a crate.</summary>
    Empty = 1000,
}
