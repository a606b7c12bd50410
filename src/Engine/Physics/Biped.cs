using System.Numerics;

namespace Morvane.Engine;

/// <summary>Ragdoll parts for every figure with a biped skeleton: people, and four-legged animals with the same bones.</summary>
public static class Biped
{
    public static IReadOnlyList<RagdollPart> Parts { get; } =
    [
        new("Bip001", "Bip001 L Thigh", "Bip001 R Thigh", 0.6f, 2.5f),
        new("Bip001 Spine2", "Bip001 L UpperArm", "Bip001 R UpperArm", 0.32f, 2.5f)
        {
            ParentBone = "Bip001", Axis = Vector3.UnitX, LowTwist = -20, HighTwist = 20, Swing = 10, CrossSwing = 10,
        },
        new("Bip001 Head", "Bip001 Head", "Bip001 HeadNub", 0.4f, 1)
        {
            ParentBone = "Bip001 Spine2", Axis = Vector3.UnitX, LowTwist = -40, HighTwist = 25, Swing = 25, CrossSwing = 25,
        },
        .. Side("L"), .. Side("R"),
    ];

    static RagdollPart[] Side(string side)
    {
        var (thigh, calf, foot) = ($"Bip001 {side} Thigh", $"Bip001 {side} Calf", $"Bip001 {side} Foot");
        var (upperArm, forearm, hand) = ($"Bip001 {side} UpperArm", $"Bip001 {side} Forearm", $"Bip001 {side} Hand");
        return
        [
            new(thigh, thigh, calf, 0.18f, 1.5f)
            {
                ParentBone = "Bip001", Axis = Vector3.UnitX, LowTwist = -20, HighTwist = 80, Swing = 45, CrossSwing = 30,
            },
            new(calf, calf, foot, 0.14f, 1.5f) { ParentBone = thigh, Axis = Vector3.UnitX, LowTwist = -90 },
            new(upperArm, upperArm, forearm, 0.18f, 1)
            {
                ParentBone = "Bip001 Spine2", LowTwist = -60, HighTwist = 60, Swing = 85, CrossSwing = 85,
            },
            new(forearm, forearm, hand, 0.16f, 1) { ParentBone = upperArm, Axis = Vector3.UnitX, HighTwist = 110 },
        ];
    }
}
