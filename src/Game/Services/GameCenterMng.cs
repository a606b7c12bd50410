using Morvane.Engine;

namespace QProject;

/// <summary>
/// The game centre of another platform, as far as the game speaks to it. It stands for whichever service is active, and never counts
/// as logged in by itself.
/// </summary>
public sealed partial class GameCenterMng : Component
{
    [Runtime] public bool isInitialized;

    public bool IsAlreadyInitGC() => isInitialized;

    /// <summary>A service takes nothing back that a player has reached.</summary>
    public void ResetAchievements() { }
}
