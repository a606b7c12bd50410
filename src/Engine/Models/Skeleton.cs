using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The nodes of a model that can move, parents before children: bones, rigid parts, and empty nodes
/// that mark positions, such as a gun's muzzle.
/// </summary>
public sealed class Skeleton
{
    readonly Dictionary<string, int> nodesByName = [];
    readonly Dictionary<string[], int[]> nodesByNames = [];

    public string[] Names { get; }
    public int[] Parents { get; }
    public Vector3[] RestPositions { get; }
    public Quaternion[] RestRotations { get; }

    /// <summary>Transform of each node in the rest pose, in model space.</summary>
    public Matrix4x4[] RestTransforms { get; }

    public int Count => Names.Length;

    public Skeleton(string[] names, int[] parents, Vector3[] restPositions, Quaternion[] restRotations)
    {
        (Names, Parents, RestPositions, RestRotations) = (names, parents, restPositions, restRotations);
        RestTransforms = new Matrix4x4[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            RestTransforms[i] = Matrix4x4.CreateFromQuaternion(restRotations[i]) with { Translation = restPositions[i] };
            if (parents[i] >= 0)
                RestTransforms[i] *= RestTransforms[parents[i]];
            nodesByName.TryAdd(names[i], i);
        }
    }

    /// <summary>Index of the node with this name, or -1.</summary>
    public int Find(string name) => nodesByName.GetValueOrDefault(name, -1);

    /// <summary>
    /// Returns the indices of the nodes that a clip moves. If the clip moves a single node that is unknown here, it moves
    /// the root instead, so that the clips of one shield fit every shield.
    /// </summary>
    internal int[] Find(string[] names)
    {
        lock (nodesByNames)
        {
            if (!nodesByNames.TryGetValue(names, out var nodes))
                nodesByNames[names] = nodes = names is [var onlyName] && Count > 0 ? [Math.Max(0, Find(onlyName))] : Array.ConvertAll(names, Find);
            return nodes;
        }
    }
}
