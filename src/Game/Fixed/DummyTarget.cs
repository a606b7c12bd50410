using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A place on the way to the player.</summary>
public sealed class DummyTarget : Component
{
    public float radius;

    /// <summary>Square of the distance to somebody.</summary>
    public float GetValueDistanceToPlayer(Transform tr) => Vector3.DistanceSquared(Transform.Position, tr.Position);

    public float RandomDistance() => (float)QSystem.random.NextDouble() * radius;
}
