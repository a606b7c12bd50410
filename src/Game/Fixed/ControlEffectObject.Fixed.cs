using System.Numerics;

namespace QProject;

public sealed partial class ControlEffectObject
{
    /// <summary>The puff alone, of a shot that is only shown.</summary>
    public void SimulateBeHit(Vector3 pointHit, GunType type)
    {
        if (Surface != null)
            Show(EffectOf(type == GunType.ShotGun, isNear: true), pointHit);
    }
}
