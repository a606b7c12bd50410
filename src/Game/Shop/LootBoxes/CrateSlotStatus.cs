namespace QProject;

/// <summary>What a place for crates on the map shows.</summary>
public enum CrateSlotStatus
{
    Empty = 0,
    ReadyForUnlock = 1,
    /// <summary>Another crate is unlocking.</summary>
    Locked = 2,
    WaitingOpen = 3,
    ReadyForOpen = 4,
}
