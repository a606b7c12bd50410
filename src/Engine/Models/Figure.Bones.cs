using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Bones become objects only when somebody looks for them, by name or by a path such as "Bip001/Bip001 Pelvis". From then on
/// the object is what counts: clips move it, and when a ragdoll's body or code that turns a head moves it after them, the
/// figure's skin goes along.
/// </summary>
public sealed partial class Figure : IHiddenObjects
{
    Pose? pose;
    PosedObjects? objects;
    Matrix4x4[] places = [];
    Vector4[] boneRows = [];
    int placedIn = -1, rowsMadeIn = -1;

    /// <summary>
    /// Another figure whose pose and place this one shares all the time: a body or clothes on an object of their own.
    /// </summary>
    public Figure? PosedBy { get; set; }

    /// <summary>What clips have made of it. Read <see cref="Bone"/> for where a bone is now.</summary>
    public Pose Pose => pose ??= new Pose(File.Skeleton);

    /// <summary>From the model's space into the world. A thick body is raised as it gets down, or it would lie in the floor.</summary>
    public Matrix4x4 World
    {
        get
        {
            var world = Poser.Transform.World;
            if (File.LiesHigher > 0)
                world.M42 += File.LiesHigher * Poser.HowLow * Poser.Transform.LossyScale.Y;
            return world;
        }
    }

    /// <summary>From 0, upright, to 1, with the hip on the ground.</summary>
    float HowLow => pose != null && File.JointNodes is [var hip, ..] && File.Skeleton.RestPlaces[hip].Translation.Y is > 0 and var upright
        ? Math.Clamp(1 - FindPlace(hip).Translation.Y / upright, 0, 1)
        : 0;

    /// <summary>
    /// Three rows for each joint, as shaders want them: the way from the model at rest to where it is now. For painters: they
    /// are made once a frame, when all have moved.
    /// </summary>
    public ReadOnlySpan<Vector4> BoneRows
    {
        get
        {
            if (rowsMadeIn != Clock.Frame)
                MakeRows();
            return boneRows;
        }
    }

    /// <summary>The middle of a ball in the world that holds the whole figure.</summary>
    public Vector3 Middle
    {
        get
        {
            var middle = File.Middle;
            var poser = Poser;
            if (poser.pose != null && poser.File.JointNodes is [var root, ..])
                middle += poser.FindPlace(root).Translation - poser.File.Skeleton.RestPlaces[root].Translation;
            return Vector3.Transform(middle, World);
        }
    }

    /// <summary>Half the width of that ball. Stretched limbs reach farther than the model at rest.</summary>
    public float Reach => File.Reach * 1.3f * Poser.Transform.LossyScale.Y;

    internal PosedObjects Objects => objects ?? FindObjects();

    Figure Poser => PosedBy.OrNull() ?? this;

    /// <summary>Where each node is in the model's space when the frame is drawn. Nobody may ask earlier.</summary>
    Matrix4x4[] Places
    {
        get
        {
            if (placedIn != Clock.Frame)
                Place();
            return places;
        }
    }

    /// <summary>Where a node of the skeleton is in the world when the frame is drawn. For painters, as the rows are.</summary>
    public Vector3 PlaceOf(int node)
    {
        var poser = Poser;
        int there = poser == this ? node : poser.File.Skeleton.Find(File.Skeleton.Names[node]);
        return there < 0 ? World.Translation : Vector3.Transform(poser.Places[there].Translation, World);
    }

    /// <summary>The object that stands for a bone or marked place, by its own name; null when the model has none.</summary>
    public Transform? Bone(string name) => File.Skeleton.Find(name) is >= 0 and var node ? Bone(node) : null;

    /// <summary>Stands as another figure stands now, bone by bone: a limb that is cut off takes the pose of its body.</summary>
    public void TakePose(Figure other)
    {
        other = other.Poser;
        other.Objects.Lead(other.Pose);
        Pose.Take(other.Pose);
        Objects.Follow(Pose);
    }

    /// <summary>Hangs a hat, shield or tool on the bone that its model names, turned as it says.</summary>
    public void Carry(Figure thing)
    {
        string bone = thing.File.CarriedBy ?? "";
        var holder = Bone(bone);
        if (holder is null)
            Log.ErrorOnce(bone == "" ? $"{thing.Model} does not name the bone that it is attached to" : $"{Model} has no bone {bone}, which {thing.Model} is attached to");
        thing.Transform.SetParent(holder ?? Transform, keepWorld: false);
        thing.Transform.SetLocal(Vector3.Zero, thing.File.CarriedTurn);
    }

    /// <summary>
    /// A path from the figure itself may begin at any bone: what a gun carries is looked for without the bone that moves the
    /// whole gun.
    /// </summary>
    Transform? IHiddenObjects.Reveal(Transform below, ReadOnlySpan<char> name)
    {
        var skeleton = File.Skeleton;
        bool isOwn = ReferenceEquals(below, Transform);
        int parent = isOwn ? -1 : Objects.Find(below);
        if (parent < 0 && !isOwn)
            return null;
        for (int node = parent + 1; node < skeleton.Count; node++)
            if ((isOwn || skeleton.Parents[node] == parent) && name.SequenceEqual(skeleton.Names[node]))
                return Bone(node);
        return null;
    }

    Transform Bone(int node)
    {
        if (Objects[node] is { } known)
            return known;
        int parent = File.Skeleton.Parents[node];
        var bone = new SceneObject(File.Skeleton.Names[node], parent < 0 ? Transform : Bone(parent)) { Layer = SceneObject.Layer }.Transform;
        bone.SetLocal(File.Skeleton.RestShifts[node] + Pose.Shifts[node], Pose.Turns[node]);
        return Objects[node] = bone;
    }

    /// <summary>
    /// A copy and a template bring bones of their own, with all that hangs on them. A template says nothing of their places.
    /// </summary>
    PosedObjects FindObjects()
    {
        var skeleton = File.Skeleton;
        objects = new PosedObjects(skeleton);
        for (int node = 0; node < skeleton.Count; node++)
        {
            var above = skeleton.Parents[node] < 0 ? Transform : objects[skeleton.Parents[node]];
            if (above is not null && above.FindChild(skeleton.Names[node]) is { } bone)
                objects[node] = bone;
        }
        objects.Follow(Pose);
        return objects;
    }

    void ForgetBones() => (pose, objects, placedIn, rowsMadeIn) = (null, null, -1, -1);

    void Place()
    {
        placedIn = Clock.Frame;
        int[] parents = File.Skeleton.Parents;
        if (places.Length != parents.Length)
            places = new Matrix4x4[parents.Length];
        Objects.Lead(Pose);
        for (int node = 0; node < places.Length; node++)
            places[node] = parents[node] >= 0 ? LocalPlace(node) * places[parents[node]] : LocalPlace(node);
    }

    Matrix4x4 FindPlace(int node)
    {
        Objects.Lead(Pose);
        var place = LocalPlace(node);
        for (int above = File.Skeleton.Parents[node]; above >= 0; above = File.Skeleton.Parents[above])
            place *= LocalPlace(above);
        return place;
    }

    Matrix4x4 LocalPlace(int node) => Objects.ScaleOf(node) is var scale && scale != Vector3.One
        ? Matrix4x4.CreateScale(scale) * Pose.LocalPlace(node)
        : Pose.LocalPlace(node);

    void MakeRows()
    {
        rowsMadeIn = Clock.Frame;
        var joints = File.JointNodes;
        if (boneRows.Length != joints.Length * 3)
            boneRows = new Vector4[joints.Length * 3];
        var poser = Poser;
        int[]? sources = poser == this ? null : poser.File.Skeleton.Find(File.Skeleton.Names);
        var from = poser.Places;
        for (int joint = 0; joint < joints.Length; joint++)
        {
            int node = sources == null ? joints[joint] : sources[joints[joint]];
            var skin = node < 0 ? Matrix4x4.Identity : File.InverseBinds[joint] * from[node];
            boneRows[joint * 3] = new Vector4(skin.M11, skin.M21, skin.M31, skin.M41);
            boneRows[joint * 3 + 1] = new Vector4(skin.M12, skin.M22, skin.M32, skin.M42);
            boneRows[joint * 3 + 2] = new Vector4(skin.M13, skin.M23, skin.M33, skin.M43);
        }
    }
}
