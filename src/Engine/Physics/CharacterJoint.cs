using System.Numerics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;
using Core = Jitter2.Dynamics.RigidBody;        // the simulated body; RigidBody is the component

namespace Morvane.Engine;

/// <summary>
/// Connects the body of this object to another one like a limb: it twists about the axis between two angles, and swings to
/// the sides within a cone. Axes and anchor are in the object's local space, angles in degrees. About an axis that points
/// right, positive angles raise a thigh and negative ones bend a knee. Settings take effect when the joint is created, in
/// the first physics step after it was enabled.
/// </summary>
public sealed class CharacterJoint : Component
{
    /// <summary>Degrees. If both swings are below this, the joint is a hinge.</summary>
    const float MaxHingeSwing = 1;

    /// <summary>Degrees. If the joint is not a hinge, smaller swings are increased to this.</summary>
    const float MinSwing = 10;

    /// <summary>Settings of the angle limits in the physics library.</summary>
    const float Softness = 0.01f, Bias = 0.05f;

    /// <summary>Angular speed, in radians per second, that a limb loses per second.</summary>
    const float Friction = 10;

    readonly List<Constraint> constraints = [];
    Core? limb, parent;

    /// <summary>The body to which this joint is attached; if null or not simulated, a fixed point in the world.</summary>
    public RigidBody? ConnectedBody { get; set; }

    public Vector3 Anchor { get; set; }

    public Vector3 Axis { get; set; } = Vector3.UnitX;

    public Vector3 SwingAxis { get; set; } = Vector3.UnitY;

    public float LowTwist { get; set; } = -20;

    public float HighTwist { get; set; } = 70;

    /// <summary>Maximum angle about the swing axis, to either side.</summary>
    public float Swing { get; set; } = 40;

    /// <summary>Maximum angle about the axis perpendicular to the other two, to either side.</summary>
    public float CrossSwing { get; set; } = 40;

    /// <summary>Relative rotation of the two bodies at which all angles are 0; if null, that when the joint is created.</summary>
    public Quaternion? RestRotation { get; set; }

    protected internal override void OnEnabled() => Physics.Simulation.Joints.Add(this);

    protected internal override void OnDisabled()
    {
        Physics.Simulation.Joints.Remove(this);
        Release();
    }

    /// <summary>Recreates the joint if one of its bodies was added or removed. Otherwise applies friction.</summary>
    internal void Prepare(Jitter2.World world, float seconds)
    {
        var newLimb = SceneObject.Body?.Core;
        var newParent = ConnectedBody.OrNull()?.Core ?? world.NullBody;
        if (newLimb != limb || newParent != parent)
        {
            Release();
            if (newLimb != null)
                CreateConstraints(world, newLimb, newParent);
        }
        else if (newLimb is { IsActive: true })
            ApplyFriction(newLimb, newParent, Friction * seconds);
    }

    /// <summary>Slows the rotation of the limb. Without this the last small movements never end.</summary>
    static void ApplyFriction(Core limb, Core parent, float loss)
    {
        Vector3 relativeVelocity = limb.AngularVelocity - parent.AngularVelocity;
        float speed = relativeVelocity.Length();
        if (speed > 0)                              // not through the property, which would keep the limb awake
            limb.Data.AngularVelocity -= (JVector)(relativeVelocity * MathF.Min(1, loss / speed));
    }

    void CreateConstraints(Jitter2.World world, Core newLimb, Core newParent)
    {
        (limb, parent) = (newLimb, newParent);
        SceneObject.Body!.Parent = ConnectedBody;

        var orientation = newLimb.Orientation;
        if (RestRotation is { } restRotation)                       // the constraints measure their angles from the current rotations
            newLimb.Orientation = newParent.Orientation * RoundedBox.ToJitter(restRotation);
        var rotation = RoundedBox.FromJitter(newLimb.Orientation);
        var axis = Vector3.Normalize(Vector3.Transform(Axis, rotation));
        var swingAxis = Vector3.Normalize(Vector3.Transform(SwingAxis, rotation));
        var twist = AngularLimit.FromDegree(-HighTwist, -LowTwist);     // the library's angles have the opposite sign
        if (Swing < MaxHingeSwing && CrossSwing < MaxHingeSwing)
        {
            var hinge = AddConstraint<HingeAngle>(world);
            hinge.Initialize(axis, twist);
            (hinge.LimitSoftness, hinge.LimitBias) = (Softness, Bias);
        }
        else
        {
            var twistLimit = AddConstraint<TwistAngle>(world);
            twistLimit.Initialize(axis, axis, twist);
            (twistLimit.Softness, twistLimit.Bias) = (Softness, Bias);
            var swingLimit = AddConstraint<EllipticalConeLimit>(world);
            swingLimit.Initialize(axis, Vector3.Cross(swingAxis, axis),
                AngularLimit.FromDegree(0, MathF.Max(Swing, MinSwing)), AngularLimit.FromDegree(0, MathF.Max(CrossSwing, MinSwing)));
            (swingLimit.Softness, swingLimit.Bias) = (Softness, Bias);
        }
        newLimb.Orientation = orientation;
        AddConstraint<BallSocket>(world).Initialize(Transform.ToWorld(Anchor));
    }

    T AddConstraint<T>(Jitter2.World world) where T : Constraint, new()
    {
        var constraint = world.CreateConstraint<T>(parent!, limb!);
        constraints.Add(constraint);
        return constraint;
    }

    void Release()
    {
        foreach (var constraint in constraints)
            if (constraint.IsValid)                 // removing a body removes its joints, too
                constraint.Body1.World.Remove(constraint);
        constraints.Clear();
        (limb, parent) = (null, null);
        if (SceneObject.Body is { } body)
            body.Parent = null;
    }
}
