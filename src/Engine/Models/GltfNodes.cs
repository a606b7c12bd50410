using System.Numerics;
using System.Text.Json;

namespace Morvane.Engine;

/// <summary>The nodes of a file, converted to the game's coordinate system.</summary>
sealed class GltfNodes
{
    readonly Space space;
    readonly JsonElement[] nodes;
    readonly List<int> kept = [], parents = [];

    /// <summary>For each node of the file its index in the skeleton, or -1.</summary>
    public int[] Numbers { get; }

    public Skeleton Skeleton { get; }

    public GltfNodes(GltfFile file, Space space)
    {
        this.space = space;
        nodes = file["nodes"];
        Numbers = new int[nodes.Length];
        Array.Fill(Numbers, -1);
        var scene = file["scenes"][0];
        var roots = Children(scene, "nodes");
        // A single empty node around all others represents the model itself, and the paths of bones start below it.
        while (roots is [var lone] && IsEmpty(nodes[lone]) && Children(nodes[lone]) is { Length: > 0 } inside
            && !file["skins"].Any(skin => Children(skin, "joints").Contains(lone)))
            roots = inside;
        foreach (int root in roots)
            Keep(root, -1);
        Skeleton = new Skeleton([.. kept.Select(Name)], [.. parents], [.. kept.Select(Position)], [.. kept.Select(Rotation)]);
    }

    public string Name(int node) => GltfFile.Text(nodes[node], "name");

    public Vector3 Position(int node) => space.ConvertPoint(nodes[node].TryGetProperty("translation", out var shift)
        ? new Vector3(shift[0].GetSingle(), shift[1].GetSingle(), shift[2].GetSingle())
        : Vector3.Zero);

    public Quaternion Rotation(int node) => space.Rotation(nodes[node].TryGetProperty("rotation", out var turn)
        ? new Quaternion(turn[0].GetSingle(), turn[1].GetSingle(), turn[2].GetSingle(), turn[3].GetSingle())
        : Quaternion.Identity);

    void Keep(int node, int parent)
    {
        if (nodes[node].TryGetProperty("skin", out _))
            return;                                 // a skinned mesh is positioned by its bones
        if (nodes[node].TryGetProperty("scale", out _) || nodes[node].TryGetProperty("matrix", out _))
            throw new InvalidDataException($"node {node}, {Name(node)}, is scaled; clips expect scale 1");
        Numbers[node] = kept.Count;
        kept.Add(node);
        parents.Add(parent);
        foreach (int child in Children(nodes[node]))
            Keep(child, Numbers[node]);
    }

    static bool IsEmpty(JsonElement node) =>
        !node.TryGetProperty("mesh", out _) && !node.TryGetProperty("translation", out _) && !node.TryGetProperty("rotation", out _);

    static int[] Children(JsonElement node, string name = "children") =>
        node.TryGetProperty(name, out var children) ? [.. children.EnumerateArray().Select(child => child.GetInt32())] : [];
}
