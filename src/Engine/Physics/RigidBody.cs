using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using Core = Jitter2.Dynamics.RigidBody;        // the simulated body; RigidBody is the component

namespace Morvane.Engine;

/// <summary>
/// Lets physics move an object, with all solid colliders on it and its children: it falls, flies and can be pushed. A
/// kinematic body is moved only by code. It starts at rest each time it is enabled.
/// </summary>
public sealed class RigidBody : Component
{
    /// <summary>Inertia per kilogram of a body without colliders: that of a ball the size of a head.</summary>
    const float DefaultInertia = 0.01f;

    const float MinMass = 0.001f;

    /// <summary>Metres from the origin. A body that gets there is frozen, because floats become too coarse there.</summary>
    const float MaxDistance = 1000;

    Core? core;                                     // null while kinematic: only bodies that can fall are simulated
    Vector3 massCenter;                             // relative to the object's position and rotation, in metres
    float mass = 1;
    bool isKinematic, isShapeStale, shouldWake;

    public float Mass
    {
        get => mass;
        set
        {
            mass = MathF.Max(value, MinMass);
            InvalidateShape();
        }
    }

    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            isKinematic = value;
            if (IsRegistered)
                Simulate(!value);
        }
    }

    public bool UsesGravity { get; set; } = true;

    public bool FreezesRotation { get; set; }

    /// <summary>Fraction of the speed that is lost per second.</summary>
    public float Drag { get; set; }

    public float AngularDrag { get; set; } = 0.05f;

    public float Friction { get; set; } = 0.5f;

    /// <summary>0 does not bounce, 1 bounces back at full speed.</summary>
    public float Bounce { get; set; }

    /// <summary>Metres per second in world space.</summary>
    [Runtime]
    public Vector3 Velocity
    {
        get => core?.Velocity ?? Vector3.Zero;
        set
        {
            if (!CanApply(value))
                return;
            core!.Velocity = value;
            shouldWake = true;
        }
    }

    /// <summary>Radians per second about each axis of the world.</summary>
    [Runtime]
    public Vector3 AngularVelocity
    {
        get => core?.AngularVelocity ?? Vector3.Zero;
        set
        {
            if (!CanApply(value))
                return;
            core!.AngularVelocity = value;
            shouldWake = true;
        }
    }

    /// <summary>
    /// Position of the object as of the last physics step. If it is set during a step, the object is shown moving there over
    /// the next frames; otherwise it is placed there immediately.
    /// </summary>
    [Runtime]
    public Vector3 Position
    {
        get => Motion.Position;
        set => MoveTo(value, Rotation);
    }

    [Runtime]
    public Quaternion Rotation
    {
        get => Motion.Rotation;
        set => MoveTo(Position, value);
    }

    /// <summary>False once it lies still, until something moves it again.</summary>
    public bool IsAwake => core is { IsActive: true } || shouldWake;

    internal Core? Core => core;

    internal StepMotion Motion { get; }

    /// <summary>The body to which a joint attaches this one.</summary>
    internal RigidBody? Parent;

    /// <summary>The body at the top of the chain of joints. Limbs of the same trunk do not collide.</summary>
    RigidBody Trunk => Parent.OrNull() is { } parent ? parent.Trunk : this;

    public RigidBody() => Motion = new StepMotion(this);

    /// <summary>Applies a force for one physics step.</summary>
    public void AddForce(Vector3 force) => AddAcceleration(force / mass);

    /// <summary>Applies a force at a point in world space for one physics step, which also rotates the body.</summary>
    public void AddForce(Vector3 force, Vector3 at)
    {
        if (!CanApply(force + at))
            return;
        UpdateCore();
        core!.ApplyImpulse(force * Clock.FixedStep, at);
        shouldWake = true;
    }

    /// <summary>Applies an acceleration for one physics step, whatever the mass.</summary>
    public void AddAcceleration(Vector3 acceleration) => Velocity += acceleration * Clock.FixedStep;

    /// <summary>Applies a force away from a point, which fades to 0 at the radius.</summary>
    public void AddExplosion(float force, Vector3 center, float radius)
    {
        var offset = Position - center;
        float distance = offset.Length();
        if (distance < radius)
            AddForce((distance > 0 ? offset / distance : Vector3.UnitY) * (force * (1 - distance / radius)));
    }

    protected internal override void OnEnabled()
    {
        SceneObject.Body = this;
        Motion.Begin();
        Simulate(!isKinematic);
    }

    protected internal override void OnDisabled()
    {
        Simulate(false);
        Motion.End();
        SceneObject.Body = null;
    }

    void Simulate(bool isSimulated)
    {
        if (isSimulated == (core != null))
            return;
        if (core != null)
        {
            Physics.Simulation.Remove(this, core);
            (core, shouldWake) = (null, false);
            return;
        }
        core = Physics.Simulation.Add(this);
        InvalidateShape();
        UpdateCore();
    }

    /// <summary>Call this when the colliders of the body may have changed.</summary>
    internal void InvalidateShape() => isShapeStale = true;

    /// <summary>Updates the simulated body from the object. Returns whether it is awake.</summary>
    internal bool Prepare(float seconds)
    {
        UpdateCore();
        if (!(core!.Position.LengthSquared() < MaxDistance * MaxDistance))    // negated so that it is also true for NaN
        {
            IsKinematic = true;
            return false;
        }
        core.Damping = (MathF.Min(Drag * seconds, 1), MathF.Min(AngularDrag * seconds, 1));
        core.AffectedByGravity = UsesGravity;
        core.AllowedMotion = FreezesRotation ? MotionAxes.Linear : MotionAxes.All;
        core.Friction = Friction;
        core.Restitution = Bounce;
        if (shouldWake)
            core.SetActivationState(true);
        bool isAwake = shouldWake || core.IsActive;
        shouldWake = false;
        return isAwake;
    }

    /// <summary>Moves the object to the simulated body.</summary>
    internal void ApplySimulation()
    {
        if (!core!.IsActive)
            return;
        var rotation = RoundedBox.FromJitter(core.Orientation);
        Motion.Move(core.Position - Vector3.Transform(massCenter, rotation), rotation);
    }

    /// <summary>Whether two bodies never collide: limbs of one trunk, or a limb and the kinematic parent of its trunk.</summary>
    internal static bool AreLinked(RigidBody? one, RigidBody? other) =>
        one is not null && other is not null
        && (ReferenceEquals(one.Trunk, other.Trunk) || one.Trunk.IsAttachedTo(other) || other.Trunk.IsAttachedTo(one));

    bool IsAttachedTo(RigidBody kinematicBody)
    {
        if (!kinematicBody.isKinematic)
            return false;
        for (var ancestor = Transform.Parent; ancestor is not null; ancestor = ancestor.Parent)
            if (ReferenceEquals(ancestor.SceneObject.Body, kinematicBody))
                return true;
        return false;
    }

    /// <summary>
    /// Whether a force or velocity can be applied: not to a kinematic body, and not if it is NaN, as from a direction of
    /// length 0. NaN would spread to everything that the body touches.
    /// </summary>
    bool CanApply(Vector3 vector)
    {
        if (!float.IsFinite(vector.X + vector.Y + vector.Z))
            Log.ErrorOnce($"{SceneObject}: {vector} is not a valid force or velocity");
        else if (core != null)
            return true;
        return false;
    }

    void MoveTo(Vector3 position, Quaternion rotation)
    {
        if (Clock.IsInStep)
        {
            Motion.Move(position, rotation);
            if (isKinematic)                        // otherwise UpdateCore still has to move the simulated body
                Motion.Settle();
        }
        else
            Transform.SetPose(position, rotation);
    }

    /// <summary>
    /// Updates the shape and pose of the simulated body, if the colliders have changed or other code has moved the object.
    /// </summary>
    void UpdateCore()
    {
        if (isShapeStale)
        {
            isShapeStale = false;
            UpdateShape();
        }
        else if (!Motion.WasMovedExternally)
            return;
        core!.Orientation = RoundedBox.ToJitter(Rotation);
        core.Position = Position + Vector3.Transform(massCenter, Rotation);
        Motion.Settle();
        shouldWake = true;
    }

    /// <summary>Collects the colliders of the body. Their centre of mass becomes the origin of the simulated body.</summary>
    void UpdateShape()
    {
        var colliders = GetComponentsInChildren<Collider>();
        colliders.RemoveAll(collider => !collider.IsSolid || collider.Index < 0 || collider.Body != this);
        float volume = 0;
        var center = Vector3.Zero;
        foreach (var collider in colliders)
        {
            collider.Refresh();
            foreach (ref readonly var solid in collider.Solids.AsSpan())
            {
                center += solid.Center * solid.Volume;
                volume += solid.Volume;
            }
        }
        center = volume > 0 ? center / volume : Transform.Position;
        var rotation = Transform.Rotation;
        massCenter = Vector3.Transform(center - Transform.Position, Quaternion.Conjugate(rotation));

        var shapes = new List<RigidBodyShape>();
        foreach (var collider in colliders)
            foreach (ref readonly var solid in collider.Solids.AsSpan())
                shapes.Add(solid.ToShape(center, rotation));
        core!.ClearShapes(MassInertiaUpdateMode.Preserve);
        core.AddShapes(shapes, MassInertiaUpdateMode.Preserve);
        if (shapes.Count > 0)
            core.SetMassInertia(mass);
        else
            core.SetMassInertia(JSymmetricMatrix.CreateScale(new JVector(mass * DefaultInertia)), mass);
    }
}
