using Morvane.Engine;

namespace QProject;

/// <summary>Where the butcher comes from.</summary>
public sealed partial class ButcherPositionManager : SingletonMono<ButcherPositionManager>
{
    public Transform? AppearPos;
}
