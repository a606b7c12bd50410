using System.Numerics;
using System.Text.Json;

namespace Morvane.Engine;

/// <summary>The nodes of a file, converted to the game's coordinate system.</summary>
sealed class GltfNodes
{
    readonly CoordinateSystem space;
    readonly JsonElement[] nodes;
    readonly List<int> keptNodes = [], parents = [];

    /// <summary>For each node of the file its index in the skeleton, or -1.</summary>
    public int[] SkeletonIndices { get; }

    public Skeleton Skeleton { get; }

    public GltfNodes(GltfFile file, CoordinateSystem space)
    {
        this.space = space;
        nodes = file["nodes"];
        SkeletonIndices = new int[nodes.Length];
        Array.Fill(SkeletonIndices, -1);
        var scene = file["scenes"][0];
        var roots = Children(scene, "nodes");
        // A single empty node around all others represents the model itself, and the paths of bones start below it.
        while (roots is [var onlyRoot] && IsEmpty(nodes[onlyRoot]) && Children(nodes[onlyRoot]) is { Length: > 0 } children
            && !file["skins"].Any(skin => Children(skin, "joints").Contains(onlyRoot)))
            roots = children;
        foreach (int root in roots)
            AddNode(root, -1);
        Skeleton = new Skeleton([.. keptNodes.Select(Name)], [.. parents], [.. keptNodes.Select(Position)], [.. keptNodes.Select(Rotation)]);
    }

    public string Name(int node) => GltfFile.Text(nodes[node], "name");

    public Vector3 Position(int node) => space.ConvertPoint(nodes[node].TryGetProperty("translation", out var translation)
        ? new Vector3(translation[0].GetSingle(), translation[1].GetSingle(), translation[2].GetSingle())
        : Vector3.Zero);

    public Quaternion Rotation(int node) => space.ConvertRotation(nodes[node].TryGetProperty("rotation", out var rotation)
        ? new Quaternion(rotation[0].GetSingle(), rotation[1].GetSingle(), rotation[2].GetSingle(), rotation[3].GetSingle())
        : Quaternion.Identity);

    void AddNode(int node, int parent)
    {
        if (nodes[node].TryGetProperty("skin", out _))
            return;                                 // a skinned mesh is positioned by its bones
        if (nodes[node].TryGetProperty("scale", out _) || nodes[node].TryGetProperty("matrix", out _))
            throw new InvalidDataException($"node {node}, {Name(node)}, is scaled; clips expect scale 1");
        SkeletonIndices[node] = keptNodes.Count;
        keptNodes.Add(node);
        parents.Add(parent);
        foreach (int child in Children(nodes[node]))
            AddNode(child, SkeletonIndices[node]);
    }

    static bool IsEmpty(JsonElement node) =>
        !node.TryGetProperty("mesh", out _) && !node.TryGetProperty("translation", out _) && !node.TryGetProperty("rotation", out _);

    static int[] Children(JsonElement node, string name = "children") =>
        node.TryGetProperty(name, out var children) ? [.. children.EnumerateArray().Select(child => child.GetInt32())] : [];
}
