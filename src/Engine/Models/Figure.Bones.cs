using System.Numerics;

namespace Morvane.Engine;

// Bones become objects only when code looks them up, by name or by a path such as "Bip001/Bip001 Pelvis". From then on the
// object determines the pose: clips move it, and if a ragdoll's body or code that turns a head moves it after them, the
// figure's skin follows.
public sealed partial class Figure : ILazyChildren
{
    Pose? pose;
    PosedObjects? objects;
    Matrix4x4[] nodeTransforms = [];
    Vector4[] boneRows = [];
    int transformsFrame = -1, rowsFrame = -1;

    /// <summary>
    /// Another figure whose pose and position this one always copies. Used for a body or clothes on a separate object.
    /// </summary>
    public Figure? PosedBy { get; set; }

    /// <summary>The pose set by clips. Use <see cref="GetBone(string)"/> for the current position of a bone.</summary>
    public Pose Pose => pose ??= new Pose(File.Skeleton);

    /// <summary>From model to world space. Thick bodies are raised while they lie, so that they do not sink into the floor.</summary>
    public Matrix4x4 World
    {
        get
        {
            var world = PoseSource.Transform.World;
            if (File.LyingHeightOffset > 0)
                world.M42 += File.LyingHeightOffset * PoseSource.LyingFraction * PoseSource.Transform.LossyScale.Y;
            return world;
        }
    }

    /// <summary>From 0 (upright) to 1 (the hip is on the ground).</summary>
    float LyingFraction
    {
        get
        {
            if (pose == null || File.JointNodes is not [var hip, ..])
                return 0;
            float restHeight = File.Skeleton.RestTransforms[hip].Translation.Y;
            return restHeight > 0 ? Math.Clamp(1 - GetModelTransform(hip).Translation.Y / restHeight, 0, 1) : 0;
        }
    }

    /// <summary>
    /// Skinning matrices for shaders, three rows per joint, from the rest pose to the current pose. Only for drawing code:
    /// they are computed once per frame, after everything has moved.
    /// </summary>
    public ReadOnlySpan<Vector4> BoneRows
    {
        get
        {
            if (rowsFrame != Clock.Frame)
                UpdateBoneRows();
            return boneRows;
        }
    }

    /// <summary>Centre of a bounding sphere of the whole figure, in world space.</summary>
    public Vector3 Center
    {
        get
        {
            var center = File.Center;
            var source = PoseSource;
            if (source.pose != null && source.File.JointNodes is [var root, ..])
                center += source.GetModelTransform(root).Translation - source.File.Skeleton.RestTransforms[root].Translation;
            return Vector3.Transform(center, World);
        }
    }

    /// <summary>
    /// Radius of the bounding sphere around <see cref="Center"/>. It is larger than that of the rest pose, because stretched
    /// limbs reach farther.
    /// </summary>
    public float BoundingRadius => File.BoundingRadius * 1.3f * PoseSource.Transform.LossyScale.Y;

    internal PosedObjects Objects => objects ?? FindObjects();

    Figure PoseSource => PosedBy.OrNull() ?? this;

    /// <summary>Transform of each node in model space when the frame is drawn. Must not be read earlier in the frame.</summary>
    Matrix4x4[] NodeTransforms
    {
        get
        {
            if (transformsFrame != Clock.Frame)
                UpdateNodeTransforms();
            return nodeTransforms;
        }
    }

    /// <summary>
    /// World position of a skeleton node when the frame is drawn. Only for drawing code, like <see cref="BoneRows"/>.
    /// </summary>
    public Vector3 GetNodePosition(int node)
    {
        var source = PoseSource;
        int sourceNode = source == this ? node : source.File.Skeleton.Find(File.Skeleton.Names[node]);
        return sourceNode < 0 ? World.Translation : Vector3.Transform(source.NodeTransforms[sourceNode].Translation, World);
    }

    /// <summary>Returns the object of a bone or marker with this name; null if the model has none.</summary>
    public Transform? GetBone(string name) => File.Skeleton.Find(name) is >= 0 and var node ? GetBone(node) : null;

    /// <summary>Copies the current pose of another figure, bone by bone: a severed limb takes the pose of its body.</summary>
    public void CopyPose(Figure other)
    {
        other = other.PoseSource;
        other.Objects.ReadPose(other.Pose);
        Pose.CopyFrom(other.Pose);
        Objects.ApplyPose(Pose);
    }

    /// <summary>Attaches a hat, shield or tool to the bone that its model names, with the rotation given there.</summary>
    public void AttachToBone(Figure attachment)
    {
        string bone = attachment.File.AttachmentBone ?? "";
        var boneTransform = GetBone(bone);
        if (boneTransform is null)
            Log.ErrorOnce(bone == ""
                ? $"{attachment.Model} does not name the bone that it is attached to"
                : $"{Model} has no bone {bone}, which {attachment.Model} is attached to");
        attachment.Transform.SetParent(boneTransform ?? Transform, keepWorld: false);
        attachment.Transform.SetLocal(Vector3.Zero, attachment.File.AttachmentRotation);
    }

    /// <summary>
    /// A path from the figure itself may start at any bone, so that attachments of a gun are found without
    /// naming the bone that moves the whole gun.
    /// </summary>
    Transform? ILazyChildren.MakeLazyChild(Transform below, ReadOnlySpan<char> name)
    {
        var skeleton = File.Skeleton;
        bool isRoot = ReferenceEquals(below, Transform);
        int parent = isRoot ? -1 : Objects.Find(below);
        if (parent < 0 && !isRoot)
            return null;
        for (int node = parent + 1; node < skeleton.Count; node++)
            if ((isRoot || skeleton.Parents[node] == parent) && name.SequenceEqual(skeleton.Names[node]))
                return GetBone(node);
        return null;
    }

    Transform GetBone(int node)
    {
        if (Objects[node] is { } existing)
            return existing;
        int parent = File.Skeleton.Parents[node];
        var bone = new SceneObject(File.Skeleton.Names[node], parent < 0 ? Transform : GetBone(parent)) { Layer = SceneObject.Layer }.Transform;
        bone.SetLocal(File.Skeleton.RestPositions[node] + Pose.Offsets[node], Pose.Rotations[node]);
        return Objects[node] = bone;
    }

    /// <summary>
    /// Copies and templates already have objects for some bones, and for what is attached to them. A template does not set
    /// their positions, so they are taken from the pose.
    /// </summary>
    PosedObjects FindObjects()
    {
        var skeleton = File.Skeleton;
        objects = new PosedObjects(skeleton);
        for (int node = 0; node < skeleton.Count; node++)
        {
            var parent = skeleton.Parents[node] < 0 ? Transform : objects[skeleton.Parents[node]];
            if (parent is not null && parent.FindChild(skeleton.Names[node]) is { } bone)
                objects[node] = bone;
        }
        objects.ApplyPose(Pose);
        return objects;
    }

    void ResetBones() => (pose, objects, transformsFrame, rowsFrame) = (null, null, -1, -1);

    void UpdateNodeTransforms()
    {
        transformsFrame = Clock.Frame;
        int[] parents = File.Skeleton.Parents;
        if (nodeTransforms.Length != parents.Length)
            nodeTransforms = new Matrix4x4[parents.Length];
        Objects.ReadPose(Pose);
        for (int node = 0; node < nodeTransforms.Length; node++)
            nodeTransforms[node] = parents[node] >= 0 ? GetLocalTransform(node) * nodeTransforms[parents[node]] : GetLocalTransform(node);
    }

    Matrix4x4 GetModelTransform(int node)
    {
        Objects.ReadPose(Pose);
        var transform = GetLocalTransform(node);
        for (int parent = File.Skeleton.Parents[node]; parent >= 0; parent = File.Skeleton.Parents[parent])
            transform *= GetLocalTransform(parent);
        return transform;
    }

    Matrix4x4 GetLocalTransform(int node)
    {
        var scale = Objects.GetScale(node);
        var transform = Pose.GetLocalTransform(node);
        return scale == Vector3.One ? transform : Matrix4x4.CreateScale(scale) * transform;
    }

    void UpdateBoneRows()
    {
        rowsFrame = Clock.Frame;
        var joints = File.JointNodes;
        if (boneRows.Length != joints.Length * 3)
            boneRows = new Vector4[joints.Length * 3];
        var source = PoseSource;
        int[]? sourceNodes = source == this ? null : source.File.Skeleton.Find(File.Skeleton.Names);
        var transforms = source.NodeTransforms;
        for (int joint = 0; joint < joints.Length; joint++)
        {
            int node = sourceNodes == null ? joints[joint] : sourceNodes[joints[joint]];
            var skin = node < 0 ? Matrix4x4.Identity : File.InverseBinds[joint] * transforms[node];
            boneRows[joint * 3] = new Vector4(skin.M11, skin.M21, skin.M31, skin.M41);
            boneRows[joint * 3 + 1] = new Vector4(skin.M12, skin.M22, skin.M32, skin.M42);
            boneRows[joint * 3 + 2] = new Vector4(skin.M13, skin.M23, skin.M33, skin.M43);
        }
    }
}
