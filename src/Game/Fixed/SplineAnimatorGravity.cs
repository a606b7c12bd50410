using Morvane.Engine;

namespace QProject;

/// <summary>Pulls a body towards the nearest place of a curve.</summary>
public sealed class SplineAnimatorGravity : Component
{
    public Spline? spline;
    public float gravityConstant = 9.81f;

    /// <summary>How finely the nearest place is looked for.</summary>
    public int iterations = 5;

    protected override void OnPhysicsStep()
    {
        if (spline == null || GetComponent<RigidBody>() is not { } body)
            return;
        var way = spline.Connection(body.Position, iterations);
        float distance = way.Length();
        if (distance > 0)
            body.AddForce(way * (gravityConstant * body.Mass / (distance * distance * distance)));
    }
}
