namespace QProject;

/// <summary>Paths of the named points of the human skeleton, relative to the zombie's object.</summary>
public static class ZombieBone
{
    const string Spine = "Bip001/Bip001 Pelvis/Bip001 Spine";
    const string Neck = Spine + "/Bip001 Spine1/Bip001 Spine2/Bip001 Neck";
    const string Arm = Neck + "/Bip001 L Clavicle/Bip001 L UpperArm";
    const string Hand = Arm + "/Bip001 L Forearm/Bip001 L Hand";
    const string Thumb = Hand + "/Bip001 L Finger0/Bip001 L Finger01";
    const string Palm = Hand + "/Bip001 L Finger1";
    const string Thigh = Spine + "/Bip001 L Thigh";
    const string Foot = Thigh + "/Bip001 L Calf/Bip001 L Foot";

    static readonly Dictionary<BonePartName, string> paths = new()
    {
        [BonePartName.Root] = "Bip001",
        [BonePartName.Pelvis] = "Bip001/Bip001 Pelvis",
        [BonePartName.AbdominalLowCenter] = Spine,
        [BonePartName.AbdominalCenter] = Spine + "/Bip001 Spine1",
        [BonePartName.BackCenter] = Spine + "/Bip001 Spine1/Bip001 Spine2",
        [BonePartName.StockCenter] = Neck,
        [BonePartName.Head] = Neck + "/Bip001 Head",
        [BonePartName.HeadTop] = Neck + "/Bip001 Head/Bip001 HeadNub",
        [BonePartName.UpperArmLeft] = Arm,
        [BonePartName.ForeArmLeft] = Arm + "/Bip001 L Forearm",
        [BonePartName.LeftHand] = Hand,
        [BonePartName.FingerthumbLeftHand] = Thumb,
        [BonePartName.FingerthumbCenterLeftHand] = Thumb + "/Bip001 L Finger02",
        [BonePartName.FingerthumbTopLeftHand] = Thumb + "/Bip001 L Finger02/Bip001 L Finger0Nub",
        [BonePartName.PalmLeftHand] = Palm,
        [BonePartName.PalmCenterLeftHand] = Palm + "/Bip001 L Finger11",
        [BonePartName.PalmTopLeftHand] = Palm + "/Bip001 L Finger11/Bip001 L Finger12",
        [BonePartName.ThighLeft] = Thigh,
        [BonePartName.KneeLeft] = Thigh + "/Bip001 L Calf",
        [BonePartName.AnkleLeft] = Foot,
        [BonePartName.ToeLeft] = Foot + "/Bip001 L Toe0",
        [BonePartName.ToeTopLeft] = Foot + "/Bip001 L Toe0/Bip001 L Toe0Nub",
    };

    static ZombieBone()
    {
        // The right side mirrors the left. In the enumeration each right point comes directly before its left one.
        foreach (var (bone, path) in paths.ToArray())
            if (path.Contains(" L "))
                paths[bone - 1] = path.Replace(" L ", " R ");
    }

    /// <summary>Returns an empty text for a point that does not exist.</summary>
    public static string GetNameByBonePartName(BonePartName name) => paths.GetValueOrDefault(name, "");
}
