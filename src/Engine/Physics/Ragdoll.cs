using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Turns the figure of its object into a ragdoll: the bones named by its parts get bodies and joints, and the clips stop.
/// </summary>
public sealed class Ragdoll : Component
{
    /// <summary>Angular drag of the limbs (per second), which damps their swinging as flesh would.</summary>
    const float AngularDrag = 3;

    /// <summary>Seconds after which a ragdoll is frozen in its current pose, once it is slow enough.</summary>
    const float FreezeDelay = 5;

    /// <summary>Metres per second. Every part must be slower than this before the ragdoll is frozen.</summary>
    const float FreezeSpeed = 1;

    readonly List<RigidBody> bodies = [];
    readonly List<SceneObject> shapes = [];
    float fallSeconds;

    public IReadOnlyList<RagdollPart> Parts { get; set; } = Biped.Parts;

    /// <summary>Total mass of all parts in kilograms.</summary>
    public float Mass { get; set; } = 20;

    /// <summary>Factor for the seconds until it is frozen: below 1 in slow motion. Does not change how fast it falls.</summary>
    public float TimeFactor { get; set; } = 1;

    /// <summary>The bodies in the order of the parts, the trunk first. Empty unless it is a ragdoll at the moment.</summary>
    public IReadOnlyList<RigidBody> Bodies => bodies;

    /// <summary>Whether all parts of the ragdoll have come to rest.</summary>
    public bool IsLying => bodies.Count > 0 && bodies.TrueForAll(static body => !body.IsAwake);

    /// <summary>Starts the ragdoll from the current pose, with the velocity that the figure had.</summary>
    public void Fall(Vector3 velocity = default)
    {
        if (bodies.Count > 0 || GetComponent<Figure>() is not { } figure)
            return;
        if (TryGetComponent<ClipPlayer>(out var clips))
            clips.Enabled = false;
        fallSeconds = 0;
        float totalWeight = Parts.Sum(part => part.Weight);
        foreach (var part in Parts)
        {
            if (figure.GetBone(part.Bone) is not { } bone)
                continue;
            var limbDirection = CreateCollider(figure, part);
            var body = bone.SceneObject.AddComponent<RigidBody>();
            body.Mass = Mass * part.Weight / totalWeight;
            (body.AngularDrag, body.Velocity) = (AngularDrag, velocity);
            bodies.Add(body);
            if (part.ParentBone != null && figure.GetBone(part.ParentBone)?.SceneObject.Body is { } parent)
                AddJoint(bone.SceneObject, part, part.Axis ?? limbDirection, parent);
        }
    }

    /// <summary>Removes the bodies, and lets clips control the figure again.</summary>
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
        fallSeconds += Clock.FixedStep * TimeFactor;
        if (bodies.Count == 0 || fallSeconds < FreezeDelay || IsLying
            || !bodies.TrueForAll(static body => body.Velocity.LengthSquared() < FreezeSpeed * FreezeSpeed))
            return;
        foreach (var body in bodies)
            body.IsKinematic = true;
    }

    protected internal override void OnDisabled() => GetUp();

    /// <summary>Creates the collider of a part, and returns the limb's direction in the rest pose.</summary>
    Vector3 CreateCollider(Figure figure, RagdollPart part)
    {
        var skeleton = figure.File.Skeleton;
        Vector3 GetRestPosition(string name) => skeleton.Find(name) is >= 0 and var node ? skeleton.RestTransforms[node].Translation : Vector3.Zero;
        var (bone, from, to) = (GetRestPosition(part.Bone), GetRestPosition(part.From), GetRestPosition(part.To));
        var direction = to - from;

        // Bones are not oriented along their limbs, so the collider needs an object of its own.
        var shape = new SceneObject("Limb", figure.GetBone(part.Bone)) { Layer = figure.GetBone(part.Bone)!.SceneObject.Layer };
        shapes.Add(shape);
        shape.Transform.LocalPosition = (from + to) / 2 - bone;
        shape.Transform.LocalRotation = Angles.LookRotation(direction);
        var capsule = shape.AddComponent<CapsuleCollider>();
        float radius = part.Thickness * direction.Length();
        (capsule.Axis, capsule.Radius, capsule.Height) = (Axis.Z, radius, direction.Length() + 2 * radius);
        return Vector3.Normalize(direction);
    }

    static void AddJoint(SceneObject bone, RagdollPart part, Vector3 axis, RigidBody parent)
    {
        var joint = bone.AddComponent<CharacterJoint>();
        (joint.ConnectedBody, joint.RestRotation) = (parent, Quaternion.Identity);
        (joint.Axis, joint.SwingAxis) = (axis, Vector3.UnitZ);
        (joint.LowTwist, joint.HighTwist, joint.Swing, joint.CrossSwing) = (part.LowTwist, part.HighTwist, part.Swing, part.CrossSwing);
    }
}
