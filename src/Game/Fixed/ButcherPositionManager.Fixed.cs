using Morvane.Engine;

namespace QProject;

public sealed partial class ButcherPositionManager
{
    /// <summary>Looks where thrown things may scatter; the arena itself when none is set.</summary>
    public Transform? Target;
}
