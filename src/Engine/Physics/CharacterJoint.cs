using System.Numerics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;
using Core = Jitter2.Dynamics.RigidBody;

namespace Morvane.Engine;

/// <summary>
/// Connects the body of this object to another one like a limb: it twists about the axis between two angles, and swings to
/// the sides within a cone. Axes and anchor are in the object's local space, angles in degrees. About an axis that points
/// right, positive angles raise a thigh and negative ones bend a knee. Settings take effect when the joint is created, in
/// the first physics step after it was enabled.
/// </summary>
public sealed class CharacterJoint : Component
{
    /// <summary>In degrees. If both swings are below the first, it is a hinge; otherwise both are at least the second.</summary>
    const float Stiff = 1, MinSwing = 10;

    /// <summary>Softness and bias of the limits, and friction: the angular speed (radians per second) lost per second.</summary>
    const float Softness = 0.01f, Firmness = 0.05f, Friction = 10;

    readonly List<Constraint> constraints = [];
    Core? limb, holder;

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
    public Quaternion? Rest { get; set; }

    protected internal override void OnEnabled() => Physics.Simulation.Joints.Add(this);

    protected internal override void OnDisabled()
    {
        Physics.Simulation.Joints.Remove(this);
        Release();
    }

    /// <summary>Recreates the joint if one of its bodies was added or removed. Otherwise applies friction.</summary>
    internal void Prepare(Jitter2.World world, float seconds)
    {
        var own = SceneObject.Body?.Core;
        var other = ConnectedBody.OrNull()?.Core ?? world.NullBody;
        if (own != limb || other != holder)
        {
            Release();
            if (own != null)
                Begin(world, own, other);
        }
        else if (own is { IsActive: true })
            ApplyFriction(own, other, Friction * seconds);
    }

    /// <summary>Slows the rotation of the limb. Without this the last small movements never end.</summary>
    static void ApplyFriction(Core limb, Core holder, float loss)
    {
        Vector3 turn = limb.AngularVelocity - holder.AngularVelocity;
        float speed = turn.Length();
        if (speed > 0)                              // not through the property, which would keep the limb awake
            limb.Data.AngularVelocity -= (JVector)(turn * MathF.Min(1, loss / speed));
    }

    void Begin(Jitter2.World world, Core own, Core other)
    {
        (limb, holder) = (own, other);
        SceneObject.Body!.Parent = ConnectedBody;

        var turn = own.Orientation;
        if (Rest is { } rest)                       // the constraints measure their angles from the current rotations
            own.Orientation = other.Orientation * RoundedBox.ToJitter(rest);
        var rotation = RoundedBox.FromJitter(own.Orientation);
        var axis = Vector3.Normalize(Vector3.Transform(Axis, rotation));
        var swingAxis = Vector3.Normalize(Vector3.Transform(SwingAxis, rotation));
        var twist = AngularLimit.FromDegree(-HighTwist, -LowTwist);
        if (Swing < Stiff && CrossSwing < Stiff)
        {
            var hinge = Join<HingeAngle>(world);
            hinge.Initialize(axis, twist);
            (hinge.LimitSoftness, hinge.LimitBias) = (Softness, Firmness);
        }
        else
        {
            var turns = Join<TwistAngle>(world);
            turns.Initialize(axis, axis, twist);
            (turns.Softness, turns.Bias) = (Softness, Firmness);
            var swings = Join<EllipticalConeLimit>(world);
            swings.Initialize(axis, Vector3.Cross(swingAxis, axis),
                AngularLimit.FromDegree(0, MathF.Max(Swing, MinSwing)), AngularLimit.FromDegree(0, MathF.Max(CrossSwing, MinSwing)));
            (swings.Softness, swings.Bias) = (Softness, Firmness);
        }
        own.Orientation = turn;
        Join<BallSocket>(world).Initialize(Transform.ToWorld(Anchor));
    }

    T Join<T>(Jitter2.World world) where T : Constraint, new()
    {
        var constraint = world.CreateConstraint<T>(holder!, limb!);
        constraints.Add(constraint);
        return constraint;
    }

    void Release()
    {
        foreach (var constraint in constraints)
            if (constraint.IsValid)                 // removing a body removes its joints, too
                constraint.Body1.World.Remove(constraint);
        constraints.Clear();
        (limb, holder) = (null, null);
        if (SceneObject.Body is { } body)
            body.Parent = null;
    }
}
