using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The scene objects that represent nodes of a skeleton. Clips move them with the pose. If other code
/// moves them afterwards, the pose follows.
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
                int index = nodes.BinarySearch(node);
                nodes.Insert(~index, node);
            }
            objects[node] = value;
        }
    }

    public int Find(Transform transform) => Array.IndexOf(objects, transform);

    /// <summary>Moves the objects to the pose.</summary>
    public void ApplyPose(Pose pose)
    {
        foreach (int node in nodes)
            if (objects[node] is { IsDestroyed: false } transform)
                transform.SetLocal(skeleton.RestPositions[node] + pose.Offsets[node], pose.Rotations[node]);
    }

    /// <summary>Updates the pose from the current positions of the objects.</summary>
    public void ReadPose(Pose pose)
    {
        foreach (int node in nodes)
            if (objects[node] is { IsDestroyed: false } transform)
            {
                pose.Rotations[node] = transform.LocalRotation;
                pose.Offsets[node] = transform.LocalPosition - skeleton.RestPositions[node];
            }
    }

    /// <summary>Scale of a node. It is always 1 for nodes without an object.</summary>
    public Vector3 GetScale(int node) => objects[node] is { IsDestroyed: false } transform ? transform.LocalScale : Vector3.One;
}
