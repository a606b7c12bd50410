using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Rotates its object about its own axes, in degrees per second.</summary>
public sealed class RotationController : Component
{
    public float speedX = 20, speedY = 40, speedZ = 80;

    protected override void OnFrame() => Transform.LocalRotation *= Angles.ToRotation(new Vector3(speedX, speedY, speedZ) * Clock.Delta);
}
