namespace QProject;

/// <summary>The life cycle of a pooled zombie.</summary>
public enum ZombieLivingState
{
    ZOMBIE_DESPAWNED = 0,
    ZOMBIE_INITIALIZING = 1,
    /// <summary>Initialised in advance. The last step waits until the zombie is used.</summary>
    ZOMBIE_INIT_PENDING = 2,
    ZOMBIE_INITIALIZED = 3,
    ZOMBIE_LIVING = 4,
    ZOMBIE_DYING = 5,
}
