using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What shots meet of a body that is not built like a human one: a capsule from bone to bone for each part.</summary>
public sealed class BodyShapes : Component
{
    [PartOfComponent]
    public sealed class Capsule
    {
        public ZombiePart Part;

        /// <summary>Names of the bones at its ends; it moves with the first.</summary>
        public string From = "", To = "";
        public float Radius;
    }

    public Capsule[] Capsules = [];

    /// <summary>Puts the capsules on the figure beside it, as long as that stands at rest.</summary>
    public void Make()
    {
        var figure = GetComponent<Figure>()!;
        foreach (var capsule in Capsules)
        {
            if (figure.Bone(capsule.From) is not { } bone || figure.Bone(capsule.To) is not { } end)
            {
                Log.Error($"{figure.Model} has no {capsule.From} or {capsule.To}");
                continue;
            }
            var node = new FastColliderNode();
            node.Init($"{capsule.Part}", bone);
            (node.firstPt, node.lastPt, node.radius) = (Vector3.Zero, bone.ToLocal(end.Position), capsule.Radius);
            bone.SceneObject.GetOrAddComponent<FastCollider>().colliderNodes.Add(node);
            var detector = bone.SceneObject.GetOrAddComponent<ZombiePartDetectOnHit>();
            (detector.part, detector.zombieRoot) = (capsule.Part, SceneObject);
        }
    }
}
