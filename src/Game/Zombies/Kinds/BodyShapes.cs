using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Hit boxes of a body without a human skeleton: a capsule from bone to bone for each part.</summary>
public sealed class BodyShapes : Component
{
    [PartOfComponent]
    public sealed class Capsule
    {
        public ZombiePart Part;

        /// <summary>Names of the bones at its ends. The capsule moves with the first one.</summary>
        public string From = "", To = "";
        public float Radius;
    }

    public Capsule[] Capsules = [];

    /// <summary>Adds the capsules to the figure on the same object, which must be in its rest pose.</summary>
    public void AddHitBoxes()
    {
        var figure = GetComponent<Figure>()!;
        foreach (var capsule in Capsules)
        {
            if (figure.GetBone(capsule.From) is not { } bone || figure.GetBone(capsule.To) is not { } end)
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
