using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class OBThrowByZombie
{
    const float Scatter = 0.5f;

    public void SlowMotion(float speed) => speedTweener = speed;

    /// <summary>Returns a random position near a target: up to one metre forward, and to either side.</summary>
    public Vector3 RandomPos(Vector3 target)
    {
        var arena = ButcherPositionManager.instance.Target.OrNull() ?? ButcherPositionManager.instance.Transform;
        return target + Scatter * (arena.Forward * QSystem.random.Next(0, 3) + arena.Right * QSystem.random.Next(-2, 3));
    }
}
