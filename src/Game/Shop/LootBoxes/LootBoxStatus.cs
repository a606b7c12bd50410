namespace QProject;

public enum LootBoxStatus
{
    Locked = 0,
    Waiting = 1,
    Open = 2,
    /// <summary>Only in the binary record, where a slot without a crate is an entry too.</summary>
    Empty = 1000,
}
