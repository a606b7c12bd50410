using Morvane.Engine;

namespace QProject;

/// <summary>Pulls a rigid body towards the nearest point of a spline.</summary>
public sealed class SplineAnimatorGravity : Component
{
    public Spline? spline;
    public float gravityConstant = 9.81f;

    /// <summary>Number of iterations in the search for the nearest point.</summary>
    public int iterations = 5;

    protected override void OnPhysicsStep()
    {
        if (spline == null || GetComponent<RigidBody>() is not { } body)
            return;
        var way = spline.GetOffsetTo(body.Position, iterations);
        float distance = way.Length();
        if (distance > 0)
            body.AddForce(way * (gravityConstant * body.Mass / (distance * distance * distance)));
    }
}
