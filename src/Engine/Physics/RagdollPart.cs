using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A limb of a ragdoll: the bone that it moves, and the rod between two bones that is its shape, with a radius given as a
/// share of the length, so that one description serves figures of every size.
/// </summary>
public sealed record RagdollPart(string Bone, string From, string To, float Thickness, float Weight)
{
    /// <summary>The bone of the limb that carries this one; none for the trunk.</summary>
    public string? HangsOn { get; init; }

    /// <summary>
    /// What its <see cref="CharacterJoint"/> turns about, as the skeleton stands at rest; without one it is the limb's own
    /// direction, as in a shoulder.
    /// </summary>
    public Vector3? Axis { get; init; }

    public float LowTwist { get; init; }

    public float HighTwist { get; init; }

    public float Swing { get; init; }

    public float CrossSwing { get; init; }
}
