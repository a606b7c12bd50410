using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A point on a path to the player.</summary>
public sealed class DummyTarget : Component
{
    public float radius;

    /// <summary>Returns the squared distance to a transform.</summary>
    public float GetValueDistanceToPlayer(Transform tr) => Vector3.DistanceSquared(Transform.Position, tr.Position);

    public float RandomDistance() => (float)QSystem.random.NextDouble() * radius;
}
