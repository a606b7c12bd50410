using System.Numerics;
using System.Text.Json;

namespace Morvane.Engine;

/// <summary>
/// The content of a model file, shared by everything that shows it: scene, character, creature, hat, gun or hands.
/// </summary>
public sealed class ModelFile
{
    readonly List<JsonElement> nodeExtras = [];
    readonly Lazy<(Vector3 Center, float Radius)> boundingSphere;

    public Skeleton Skeleton { get; }
    public IReadOnlyList<Surface> Surfaces { get; }
    public ClipFile Clips { get; }

    /// <summary>The node of each joint that vertices refer to. Nodes with a rigid mesh are joints, too.</summary>
    public int[] JointNodes { get; }

    /// <summary>By joint: the matrix from model space to the local space of its node.</summary>
    public Matrix4x4[] InverseBinds { get; }

    /// <summary>The bone to which a hat or shield is attached; null for other models.</summary>
    public string? AttachmentBone { get; }

    /// <summary>Rotation of a hat or shield relative to its bone.</summary>
    public Quaternion AttachmentRotation { get; } = Quaternion.Identity;

    /// <summary>Metres by which a thick body is raised while it lies, because clips are made for only one body size.</summary>
    public float LyingHeightOffset { get; }

    /// <summary>Centre of the model's bounding sphere in its rest pose.</summary>
    public Vector3 Center => boundingSphere.Value.Center;

    public float BoundingRadius => boundingSphere.Value.Radius;

    /// <summary>A bright box of half a metre that is shown for missing models, so that they are noticed.</summary>
    public static ModelFile Placeholder { get; } = new(PlaceholderBox.Create());

    public static ModelFile Empty { get; } = new();

    /// <summary>Creates a model from rigid surfaces, without a file.</summary>
    ModelFile(params Surface[] surfaces)
    {
        Skeleton = new Skeleton(["Model"], [-1], [Vector3.Zero], [Quaternion.Identity]);
        (Surfaces, Clips, JointNodes, InverseBinds, boundingSphere) = (surfaces, new ClipFile(), [0], [Matrix4x4.Identity], new(FindBoundingSphere));
    }

    public ModelFile(string path, CoordinateSystem space)
    {
        var file = new GltfFile(path);
        var nodes = new GltfNodes(file, space);
        Skeleton = nodes.Skeleton;
        Clips = new ClipFile(file, nodes, space);
        boundingSphere = new(FindBoundingSphere);

        var joints = new List<int>();
        var inverseBinds = new List<Matrix4x4>();
        var skins = file["skins"];
        if (skins.Length > 1)
            throw new InvalidDataException("it has several skins, but only one is supported");
        if (skins is [var skin])
            ReadSkin(file, nodes, skin, space, joints, inverseBinds);

        var surfaces = new List<Surface>();
        var reader = new SurfaceReader(file, space);
        foreach (var (number, node) in file["nodes"].Index().Where(node => node.Item.TryGetProperty("mesh", out _)))
        {
            bool isRigid = !node.TryGetProperty("skin", out _);
            var transform = isRigid ? Skeleton.RestTransforms[nodes.SkeletonIndices[number]] : Matrix4x4.Identity;
            if (isRigid)
            {
                joints.Add(nodes.SkeletonIndices[number]);
                Matrix4x4.Invert(transform, out var inverseBind);
                inverseBinds.Add(inverseBind);
            }
            surfaces.AddRange(reader.Read(node, transform, isRigid ? joints.Count - 1 : -1));
            if (node.TryGetProperty("extras", out var extras))
                nodeExtras.Add(extras);
        }
        (Surfaces, JointNodes, InverseBinds) = (surfaces, [.. joints], [.. inverseBinds]);

        LyingHeightOffset = GetNumbers("lies_higher") is [var height] ? height : 0;
        if (skins.Length == 0 && GetNumbers("rotation") is [var x, var y, var z, var w])
            (AttachmentBone, AttachmentRotation) = (nodeExtras.Select(nodeExtra => GltfFile.Text(nodeExtra, "bone")).First(bone => bone != ""),
                space.ConvertRotation(new Quaternion(x, y, z, w)));
    }

    /// <summary>Numbers that are stored with a mesh, such as the ring edges of a target; empty if there are none.</summary>
    public float[] GetNumbers(string key)
    {
        foreach (var extras in nodeExtras)
            if (extras.TryGetProperty(key, out var value))
                return value.ValueKind == JsonValueKind.Array
                    ? [.. value.EnumerateArray().Select(number => number.GetSingle())]
                    : [value.GetSingle()];
        return [];
    }

    static void ReadSkin(GltfFile file, GltfNodes nodes, JsonElement skin, CoordinateSystem space, List<int> joints, List<Matrix4x4> inverseBinds)
    {
        foreach (var joint in skin.GetProperty("joints").EnumerateArray())
            joints.Add(nodes.SkeletonIndices[joint.GetInt32()]);
        if (skin.TryGetProperty("inverseBindMatrices", out var matrices))
            foreach (var matrix in file.Values<Matrix4x4>(matrices.GetInt32()))
                inverseBinds.Add(space.ConvertTransform(matrix));
        if (inverseBinds.Count != joints.Count)
            throw new InvalidDataException($"its skin has {joints.Count} joints and {inverseBinds.Count} inverse bind matrices");
    }

    (Vector3, float) FindBoundingSphere()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var surface in Surfaces)
            foreach (ref readonly var vertex in surface.Vertices.AsSpan())
                (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        return Surfaces.Count == 0 ? (Vector3.Zero, 0) : ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }
}
