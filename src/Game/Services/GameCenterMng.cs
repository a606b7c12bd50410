using Morvane.Engine;

namespace QProject;

/// <summary>
/// The game centre of another platform, as far as the game uses it. It stands for the active game
/// service, and never counts as logged in itself.
/// </summary>
public sealed partial class GameCenterMng : Component
{
    [Runtime] public bool isInitialized;

    public bool IsAlreadyInitGC() => isInitialized;

    /// <summary>Does nothing, because the service cannot reset achievements.</summary>
    public void ResetAchievements() { }
}
