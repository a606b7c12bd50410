using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Lets the figure of its object fall: the bones named by its parts get bodies and joints, and the clips stand still.
/// </summary>
public sealed class Ragdoll : Component
{
    /// <summary>Flesh slows its own swinging: share of a limb's turn that is lost in a second.</summary>
    const float Slackness = 3;

    /// <summary>Whoever still stirs after so many seconds, but no faster than this, is held as it lies.</summary>
    const float LongestFall = 5, Stirring = 1;

    readonly List<RigidBody> bodies = [];
    readonly List<SceneObject> shapes = [];
    float fallenFor;

    public IReadOnlyList<RagdollPart> Parts { get; set; } = Biped.Parts;

    /// <summary>Kilograms of all parts together.</summary>
    public float Mass { get; set; } = 20;

    /// <summary>How fast it falls: below 1 in a slow motion, whose seconds count as much less.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>The bodies while it falls and lies, in the order of the parts; the trunk first.</summary>
    public IReadOnlyList<RigidBody> Bodies => bodies;

    /// <summary>All parts of the ragdoll have come to rest.</summary>
    public bool IsLying => bodies.Count > 0 && bodies.TrueForAll(static body => !body.IsAwake);

    /// <summary>Falls from the pose of this moment, as fast as the figure moved.</summary>
    public void Fall(Vector3 velocity = default)
    {
        if (bodies.Count > 0 || GetComponent<Figure>() is not { } figure)
            return;
        if (TryGetComponent<ClipPlayer>(out var clips))
            clips.Enabled = false;
        fallenFor = 0;
        float weight = Parts.Sum(part => part.Weight);
        foreach (var part in Parts)
        {
            if (figure.Bone(part.Bone) is not { } bone)
                continue;
            var limb = Limb(figure, part);
            var body = bone.SceneObject.AddComponent<RigidBody>();
            body.Mass = Mass * part.Weight / weight;
            (body.AngularDrag, body.Velocity) = (Slackness, velocity);
            bodies.Add(body);
            if (part.HangsOn != null && figure.Bone(part.HangsOn)?.SceneObject.Body is { } holder)
                Join(bone.SceneObject, part, part.Axis ?? limb, holder);
        }
    }

    /// <summary>Takes the bodies away and gives the figure back to its clips.</summary>
    public void GetUp()
    {
        if (bodies.Count == 0)
            return;
        foreach (var body in bodies)
            if (body != null)
            {
                body.GetComponent<CharacterJoint>()?.DestroyNow();
                body.DestroyNow();
            }
        foreach (var shape in shapes)
            shape.DestroyNow();
        bodies.Clear();
        shapes.Clear();
        if (TryGetComponent<ClipPlayer>(out var clips))
            clips.Enabled = true;
    }

    protected internal override void OnPhysicsStep()
    {
        fallenFor += Clock.FixedStep * Pace;
        if (bodies.Count == 0 || fallenFor < LongestFall || IsLying
            || !bodies.TrueForAll(static body => body.Velocity.LengthSquared() < Stirring * Stirring))
            return;
        foreach (var body in bodies)
            body.IsKinematic = true;
    }

    protected internal override void OnDisabled() => GetUp();

    /// <summary>Makes the shape of a part and answers its direction at rest.</summary>
    Vector3 Limb(Figure figure, RagdollPart part)
    {
        var skeleton = figure.File.Skeleton;
        Vector3 Place(string name) => skeleton.Find(name) is >= 0 and var node ? skeleton.RestPlaces[node].Translation : Vector3.Zero;
        var (bone, from, to) = (Place(part.Bone), Place(part.From), Place(part.To));
        var way = to - from;

        // Bones are not turned along their limbs, so the shape needs an object of its own.
        var shape = new SceneObject("Limb", figure.Bone(part.Bone)) { Layer = figure.Bone(part.Bone)!.SceneObject.Layer };
        shapes.Add(shape);
        shape.Transform.LocalPosition = (from + to) / 2 - bone;
        shape.Transform.LocalRotation = Angles.Look(way);
        var rod = shape.AddComponent<CapsuleCollider>();
        float radius = part.Thickness * way.Length();
        (rod.Axis, rod.Radius, rod.Height) = (Axis.Z, radius, way.Length() + 2 * radius);
        return Vector3.Normalize(way);
    }

    static void Join(SceneObject bone, RagdollPart part, Vector3 axis, RigidBody holder)
    {
        var joint = bone.AddComponent<CharacterJoint>();
        (joint.ConnectedBody, joint.Rest) = (holder, Quaternion.Identity);
        (joint.Axis, joint.SwingAxis) = (axis, Vector3.UnitZ);
        (joint.LowTwist, joint.HighTwist, joint.Swing, joint.CrossSwing) = (part.LowTwist, part.HighTwist, part.Swing, part.CrossSwing);
    }
}
