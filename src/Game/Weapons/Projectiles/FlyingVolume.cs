using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The collider of a flame or shock wave. Not every frame has a physics step, so the collider stretches back to where it was
/// at the last one. It misses no zombie, however long a frame takes.
/// </summary>
public sealed class FlyingVolume : Component
{
    public float radius = 0.5f;

    float untestedDistance;

    /// <summary>Whether no physics step has tested the last stretch yet.</summary>
    public bool HasUntestedPath => untestedDistance > 0;

    CapsuleCollider? Capsule => field ??= GetComponent<CapsuleCollider>();

    protected override void OnEnabled() => Stretch(length: 0);

    protected override void OnPhysicsStep() => untestedDistance = 0;

    /// <summary>Moves on along its forward direction.</summary>
    public void Fly(Vector3 offset)
    {
        Transform.Position += offset;
        Stretch(untestedDistance + offset.Length());
    }

    /// <summary>
    /// Where it was when it touched a body. It may have passed the body by the time that contacts are reported.
    /// </summary>
    public Vector3 GetContactPosition(Vector3 body) =>
        Transform.Position - Transform.Forward * Math.Max(0, Vector3.Dot(Transform.Position - body, Transform.Forward) + radius);

    void Stretch(float length)
    {
        untestedDistance = length;
        if (Capsule is { } capsule)
            (capsule.Axis, capsule.Radius, capsule.Height, capsule.Center) = (Axis.Z, radius, length + 2 * radius, -Vector3.UnitZ * (length / 2));
    }
}
