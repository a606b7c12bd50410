using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The scene objects that stand for nodes of a skeleton. Clips move them with the pose; whoever moves them afterwards moves
/// the pose.
/// </summary>
sealed class PosedObjects(Skeleton skeleton)
{
    readonly Transform?[] objects = new Transform?[skeleton.Count];

    /// <summary>Nodes with an object, parents first.</summary>
    readonly List<int> nodes = [];

    public Transform? this[int node]
    {
        get => objects[node].OrNull();
        set
        {
            if (objects[node] is null)
            {
                int place = nodes.BinarySearch(node);
                nodes.Insert(~place, node);
            }
            objects[node] = value;
        }
    }

    public int Find(Transform place) => Array.IndexOf(objects, place);

    /// <summary>Places the objects as the pose says.</summary>
    public void Follow(Pose pose)
    {
        foreach (int node in nodes)
            if (objects[node] is { IsDestroyed: false } place)
                place.SetLocal(skeleton.RestShifts[node] + pose.Shifts[node], pose.Turns[node]);
    }

    /// <summary>Brings the pose to where the objects are now.</summary>
    public void Lead(Pose pose)
    {
        foreach (int node in nodes)
            if (objects[node] is { IsDestroyed: false } place)
            {
                pose.Turns[node] = place.LocalRotation;
                pose.Shifts[node] = place.LocalPosition - skeleton.RestShifts[node];
            }
    }

    /// <summary>Size of a node; only objects can have another one than 1.</summary>
    public Vector3 ScaleOf(int node) => objects[node] is { IsDestroyed: false } place ? place.LocalScale : Vector3.One;
}
