using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The space that a flame or a wave fills. Physics steps look only now and then who is in it, so until the next one it reaches back
/// to where the last one saw it: it jumps over nobody, however long a frame takes.
/// </summary>
public sealed class FlyingVolume : Component
{
    public float radius = 0.5f;

    float unseen;

    /// <summary>Nobody has looked yet whom it has met on the last stretch.</summary>
    public bool IsToBeSeen => unseen > 0;

    CapsuleCollider? Volume => field ??= GetComponent<CapsuleCollider>();

    protected override void OnEnabled() => Stretch(0);

    protected override void OnPhysicsStep() => unseen = 0;

    /// <summary>Goes on along its own direction.</summary>
    public void Fly(Vector3 way)
    {
        Transform.Position += way;
        Stretch(unseen + way.Length());
    }

    /// <summary>Where it was when it came upon somebody. He may be behind it by the time that contacts are told.</summary>
    public Vector3 PlaceBefore(Vector3 body) =>
        Transform.Position - Transform.Forward * Math.Max(0, Vector3.Dot(Transform.Position - body, Transform.Forward) + radius);

    void Stretch(float back)
    {
        unseen = back;
        if (Volume is { } volume)
            (volume.Axis, volume.Radius, volume.Height, volume.Center) = (Axis.Z, radius, back + 2 * radius, -Vector3.UnitZ * (back / 2));
    }
}
