using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The ragdoll of a bat: trunk, head, and two wings with a joint in the middle.</summary>
static class BatBody
{
    const string Trunk = "Bone001";

    public static IReadOnlyList<RagdollPart> Parts { get; } =
    [
        new(Trunk, Trunk, "Bone004", 0.3f, 3),
        new("Bone005", "Bone005", "Bone007_delete", 0.35f, 1)
        {
            ParentBone = Trunk, Axis = Vector3.UnitX, LowTwist = -40, HighTwist = 40, Swing = 20, CrossSwing = 20,
        },
        .. Wing("Bone016", "Bone019", "Bone021"), .. Wing("Bone029", "Bone032", "Bone034"),
    ];

    static RagdollPart[] Wing(string shoulder, string wrist, string tip) =>
    [
        new(shoulder, shoulder, wrist, 0.06f, 1) { ParentBone = Trunk, LowTwist = -30, HighTwist = 30, Swing = 70, CrossSwing = 40 },
        new(wrist, wrist, tip, 0.06f, 1) { ParentBone = shoulder, LowTwist = -20, HighTwist = 20, Swing = 80, CrossSwing = 40 },
    ];
}
