using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Adds hit boxes and hit detectors to a human skeleton.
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
        var skeletonRoot = Transform;
        if (GetComponent<ZombieBase>() == null || skeletonRoot.Find(ZombieBone.GetNameByBonePartName(BonePartName.Root)) is not { } skeleton)
            return;
        zombieRoot = SceneObject;
        Clear(skeleton);
        countNode = 0;

        float headHeight = GetFloatDistance(BonePartName.Head, BonePartName.HeadTop, skeletonRoot);
        AddDetector(AddColliderNodesP2P(BonePartName.Head, skeletonRoot, radiusHead, distance: 0.0001f, headHeight / 2), ZombiePart.Head);
        radiusBody = 0.01f + new[]
        {
            radiusBody,
            GetFloatDistance(BonePartName.Pelvis, BonePartName.AbdominalLowCenter, skeletonRoot) / 2,
            GetFloatDistance(BonePartName.AbdominalLowCenter, BonePartName.AbdominalCenter, skeletonRoot) / 2,
            GetFloatDistance(BonePartName.AbdominalCenter, BonePartName.BackCenter, skeletonRoot) / 2,
        }.Max();
        AddDetector(AddColliderNodesP2P(BonePartName.Pelvis, skeletonRoot, radiusBody, TrunkWidth), ZombiePart.BodyBelow);
        AddDetector(AddColliderNodesP2P(BonePartName.AbdominalLowCenter, skeletonRoot, radiusBody, TrunkWidth), ZombiePart.BodyBelow);
        AddDetector(AddColliderNodesP2P(BonePartName.AbdominalCenter, skeletonRoot, radiusBody, TrunkWidth, height: -0.01f), ZombiePart.BodyBelow);
        AddColliderNodesP2P(BonePartName.BackCenter, skeletonRoot, radiusBody, TrunkWidth, height: -0.01f);
        AddDetector(AddColliderNodesP2P(BonePartName.BackCenter, skeletonRoot, radiusBody, TrunkWidth, height: 0.1f), ZombiePart.BodyUpper);
        foreach (var (from, to, part) in limbs)
            AddDetector(AddColliderNodesT2T(from, to, skeletonRoot, ZombieStateManager.IsLeg(part) ? radiusLeg : radiusArm), part);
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

    /// <summary>Adds a capsule across a bone.</summary>
    /// <param name="distance">Distance between the centres of its two ends.</param>
    /// <param name="height">Height above the joint.</param>
    public Transform? AddColliderNodesP2P(BonePartName centerBone, Transform skeletonRoot, float radius, float distance, float height = 0)
    {
        if (Find(centerBone, skeletonRoot) is not { } bone)
            return null;
        AddNode(bone, new Vector3(distance / 2, height, 0), new Vector3(-distance / 2, height, 0), radius);
        return bone;
    }

    /// <summary>Adds a capsule from one joint to the next.</summary>
    public Transform? AddColliderNodesT2T(BonePartName startBone, BonePartName endBone, Transform skeletonRoot, float radius)
    {
        if (Find(startBone, skeletonRoot) is not { } start || Find(endBone, skeletonRoot) is not { } end)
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

    static Transform? Find(BonePartName bone, Transform skeletonRoot) => skeletonRoot.Find(ZombieBone.GetNameByBonePartName(bone));

    public static float GetFloatDistance(BonePartName startBone, BonePartName endBone, Transform skeletonRoot) =>
        Find(startBone, skeletonRoot) is { } start && Find(endBone, skeletonRoot) is { } end ? Vector3.Distance(start.Position, end.Position) : 0;
}
