namespace QProject;

/// <summary>Where a pooled zombie is in its life.</summary>
public enum ZombieLivingState
{
    ZOMBIE_DESPAWNED = 0,
    ZOMBIE_INITIALIZING = 1,
    /// <summary>Made ready ahead of its use: the last step waits for the start.</summary>
    ZOMBIE_INIT_PENDING = 2,
    ZOMBIE_INITIALIZED = 3,
    ZOMBIE_LIVING = 4,
    ZOMBIE_DYING = 5,
}
