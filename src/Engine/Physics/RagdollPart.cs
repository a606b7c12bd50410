using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A limb of a ragdoll: the bone that it moves, and a capsule between two bones as its collider. The radius is a fraction of
/// the distance between them, so that one description fits figures of every size.
/// </summary>
public sealed record RagdollPart(string Bone, string From, string To, float Thickness, float Weight)
{
    /// <summary>The bone of the limb to which this one is attached; null for the trunk.</summary>
    public string? ParentBone { get; init; }

    /// <summary>
    /// The axis about which its <see cref="CharacterJoint"/> twists, in the rest pose; if null,
    /// the limb's own direction, as in a shoulder.
    /// </summary>
    public Vector3? Axis { get; init; }

    public float LowTwist { get; init; }

    public float HighTwist { get; init; }

    public float Swing { get; init; }

    public float CrossSwing { get; init; }
}
