using System.Numerics;

namespace QProject;

public sealed partial class ControlTimingGift
{
    public void ResetSpinPosition()
    {
        foreach (var reel in itemsPos)
            reel.Transform.LocalPosition = Vector3.Zero;
    }
}
