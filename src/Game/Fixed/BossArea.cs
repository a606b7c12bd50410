using System.Numerics;
using GFramework;
using Morvane.Engine;

namespace QProject;

/// <summary>Moves its target to a random point on a circle.</summary>
public sealed class BossArea : Component
{
    public float radius;
    public Transform? target;

    /// <summary>The centre; the object's own position if none is set.</summary>
    public Transform? tf;

    protected override void OnCreated() => tf = tf.OrNull() ?? Transform;

    public Transform? getTarget()
    {
        float angle = (float)QSystem.random.NextDouble() * MathF.Tau;
        target.OrNull()?.Position = tf!.Position + radius * new Vector3(SinCosTable.Cos(angle), 0, SinCosTable.Sin(angle));
        return target;
    }
}
