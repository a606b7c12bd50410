using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Adds hit boxes and hit detectors to a human skeleton.</summary>
public sealed partial class FastCollider
{
    const float TrunkWidth = 0.24f;

    // Radii of the capsules. That of the trunk grows with the skeleton.
    public float radiusLeg = 0.07f, radiusArm = 0.05f, radiusHead = 0.1090137f, radiusBody = 0.08f;

    /// <summary>Whether detectors know their body part. If not, all count as the lower body.</summary>
    public bool isPart = true;

    [Runtime] public SceneObject? zombieRoot;
    [Runtime] public int countNode;

    static readonly (BonePartName From, BonePartName To, ZombiePart Part)[] limbs =
    [
        (BonePartName.UpperArmLeft, BonePartName.ForeArmLeft, ZombiePart.LeftArmUpper),
        (BonePartName.ForeArmLeft, BonePartName.LeftHand, ZombiePart.LeftArmBelow),
        (BonePartName.UpperArmRight, BonePartName.ForeArmRight, ZombiePart.RightArmUpper),
        (BonePartName.ForeArmRight, BonePartName.RightHand, ZombiePart.RightArmBelow),
        (BonePartName.ThighLeft, BonePartName.KneeLeft, ZombiePart.LeftLegUpper),
        (BonePartName.KneeLeft, BonePartName.AnkleLeft, ZombiePart.LeftLegBelow),
        (BonePartName.ThighRight, BonePartName.KneeRight, ZombiePart.RightLegUpper),
        (BonePartName.KneeRight, BonePartName.AnkleRight, ZombiePart.RightLegBelow),
    ];

    /// <summary>Builds all hit boxes and replaces existing ones. The object needs a zombie and a human skeleton.</summary>
    public void AddColliderFast()
    {
        var rootTran = Transform;
        if (GetComponent<ZombieBase>() == null || rootTran.Find(ZombieBone.GetNameByBonePartName(BonePartName.Root)) is not { } skeleton)
            return;
        zombieRoot = SceneObject;
        Clear(skeleton);
        countNode = 0;

        float headHeight = GetFloatDistance(BonePartName.Head, BonePartName.HeadTop, rootTran);
        AddDetector(AddColliderNodesP2P(BonePartName.Head, rootTran, radiusHead, distance: 0.0001f, headHeight / 2), ZombiePart.Head);
        radiusBody = 0.01f + new[]
        {
            radiusBody,
            GetFloatDistance(BonePartName.Pelvis, BonePartName.AbdominalLowCenter, rootTran) / 2,
            GetFloatDistance(BonePartName.AbdominalLowCenter, BonePartName.AbdominalCenter, rootTran) / 2,
            GetFloatDistance(BonePartName.AbdominalCenter, BonePartName.BackCenter, rootTran) / 2,
        }.Max();
        AddDetector(AddColliderNodesP2P(BonePartName.Pelvis, rootTran, radiusBody, TrunkWidth), ZombiePart.BodyBelow);
        AddDetector(AddColliderNodesP2P(BonePartName.AbdominalLowCenter, rootTran, radiusBody, TrunkWidth), ZombiePart.BodyBelow);
        AddDetector(AddColliderNodesP2P(BonePartName.AbdominalCenter, rootTran, radiusBody, TrunkWidth, height: -0.01f), ZombiePart.BodyBelow);
        AddColliderNodesP2P(BonePartName.BackCenter, rootTran, radiusBody, TrunkWidth, height: -0.01f);
        AddDetector(AddColliderNodesP2P(BonePartName.BackCenter, rootTran, radiusBody, TrunkWidth, height: 0.1f), ZombiePart.BodyUpper);
        foreach (var (from, to, part) in limbs)
            AddDetector(AddColliderNodesT2T(from, to, rootTran, part < ZombiePart.LeftLegUpper ? radiusArm : radiusLeg), part);
    }

    static void Clear(Transform skeleton)
    {
        foreach (var collider in skeleton.SceneObject.GetComponentsInChildren<FastCollider>(includeInactive: true))
            collider.DestroyNow();
        foreach (var detector in skeleton.SceneObject.GetComponentsInChildren<ZombiePartDetectOnHit>(includeInactive: true))
            detector.DestroyNow();
        foreach (var box in skeleton.SceneObject.GetComponentsInChildren<BoxCollider>(includeInactive: true))
            box.DestroyNow();
    }

    /// <summary>Adds a capsule across a bone, with its width and its distance above the joint.</summary>
    public Transform? AddColliderNodesP2P(BonePartName middleTranName, Transform rootTran, float radius, float distance, float height = 0)
    {
        if (Find(middleTranName, rootTran) is not { } bone)
            return null;
        AddNode(bone, new Vector3(distance / 2, height, 0), new Vector3(-distance / 2, height, 0), radius);
        return bone;
    }

    /// <summary>Adds a capsule from one joint to the next.</summary>
    public Transform? AddColliderNodesT2T(BonePartName starBone, BonePartName endBone, Transform rootTran, float radius)
    {
        if (Find(starBone, rootTran) is not { } start || Find(endBone, rootTran) is not { } end)
            return null;
        AddNode(start, Vector3.Zero, end.LocalPosition, radius);
        return start;
    }

    void AddNode(Transform bone, Vector3 from, Vector3 to, float radius)
    {
        var node = new FastColliderNode();
        node.Init($"Node {countNode++}", bone);
        (node.firstPt, node.lastPt, node.radius) = (from, to, radius);
        bone.SceneObject.GetOrAddComponent<FastCollider>().colliderNodes.Add(node);
    }

    void AddDetector(Transform? bone, ZombiePart part) => SetZombieDetectScript(bone, part, zombieRoot);

    /// <summary>Tells the hit detector of a bone which part it is, and of which zombie. Adds one if there is none.</summary>
    public void SetZombieDetectScript(Transform? bone, ZombiePart part, SceneObject? zombieRoot)
    {
        if (bone == null)
            return;
        var detector = bone.SceneObject.GetOrAddComponent<ZombiePartDetectOnHit>();
        if (part != ZombiePart.None)
            detector.part = isPart ? part : ZombiePart.BodyBelow;
        if (zombieRoot != null)
            detector.zombieRoot = zombieRoot;
    }

    static Transform? Find(BonePartName bone, Transform rootTran) => rootTran.Find(ZombieBone.GetNameByBonePartName(bone));

    public static float GetFloatDistance(BonePartName starBone, BonePartName endBone, Transform rootTran) =>
        Find(starBone, rootTran) is { } start && Find(endBone, rootTran) is { } end ? Vector3.Distance(start.Position, end.Position) : 0;
}
