namespace QProject;

/// <summary>The state of a crate slot on the map.</summary>
public enum CrateSlotStatus
{
    Empty = 0,
    ReadyForUnlock = 1,
    /// <summary>Another crate is unlocking.</summary>
    Locked = 2,
    WaitingOpen = 3,
    ReadyForOpen = 4,
}
