using Morvane.Engine;

namespace QProject;

public sealed partial class ButcherPositionManager
{
    /// <summary>Determines where thrown objects can land; the arena itself if null.</summary>
    public Transform? Target;
}
