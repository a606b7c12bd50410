using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Turns its object about its own axes, so many degrees a second.</summary>
public sealed class RotationController : Component
{
    public float speedX = 20, speedY = 40, speedZ = 80;

    protected override void OnFrame() => Transform.LocalRotation *= Angles.ToRotation(new Vector3(speedX, speedY, speedZ) * Clock.Delta);
}
