using System.Numerics;

namespace QProject;

public sealed partial class ControlEffectObject
{
    /// <summary>Shows only the effect of a hit, for a simulated shot.</summary>
    public void SimulateBeHit(Vector3 pointHit, GunType type)
    {
        if (Surface != null)
            Show(GetEffect(type == GunType.ShotGun, isNear: true), pointHit);
    }
}
