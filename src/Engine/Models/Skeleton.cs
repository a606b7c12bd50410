using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The places of a model that can move, parents before children: bones, rigid pieces, and the empty nodes that mark places
/// (a gun's muzzle).
/// </summary>
public sealed class Skeleton
{
    readonly Dictionary<string, int> byName = [];
    readonly Dictionary<string[], int[]> found = [];

    public string[] Names { get; }
    public int[] Parents { get; }
    public Vector3[] RestShifts { get; }
    public Quaternion[] RestTurns { get; }

    /// <summary>Where each node rests in the model's own space.</summary>
    public Matrix4x4[] RestPlaces { get; }

    public int Count => Names.Length;

    public Skeleton(string[] names, int[] parents, Vector3[] restShifts, Quaternion[] restTurns)
    {
        (Names, Parents, RestShifts, RestTurns) = (names, parents, restShifts, restTurns);
        RestPlaces = new Matrix4x4[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            RestPlaces[i] = Matrix4x4.CreateFromQuaternion(restTurns[i]) with { Translation = restShifts[i] };
            if (parents[i] >= 0)
                RestPlaces[i] *= RestPlaces[parents[i]];
            byName.TryAdd(names[i], i);
        }
    }

    /// <summary>Number of the node with this name, or -1.</summary>
    public int Find(string name) => byName.GetValueOrDefault(name, -1);

    /// <summary>
    /// Numbers of the nodes that a clip moves. A lone node that is unknown here moves the whole: the clips of a shield fit
    /// every shield.
    /// </summary>
    internal int[] Find(string[] names)
    {
        lock (found)
        {
            if (!found.TryGetValue(names, out var nodes))
                found[names] = nodes = names is [var lone] && Count > 0 ? [Math.Max(0, Find(lone))] : Array.ConvertAll(names, Find);
            return nodes;
        }
    }
}
