using System.Numerics;
using Morvane.Engine;

namespace QProject;

public partial class ZombieTroll
{
    /// <summary>Maximum angle to the player in degrees before the troll turns.</summary>
    const float WellEnough = 15;

    const float TurnPace = 10;

    public void RotateTowardsPlayer(float deltaTime, bool useRigidbody)
    {
        var way = TargetPositionZombie.instance.GetPos() - Transform.Position;
        if (Angles.Between(Transform.Forward, way) <= WellEnough)
            return;
        var turned = Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(way), Math.Min(deltaTime * TurnPace, 1));
        if (useRigidbody && GetComponent<RigidBody>() is { } body)
            body.Rotation = turned;
        else
            Transform.Rotation = turned;
    }
}
