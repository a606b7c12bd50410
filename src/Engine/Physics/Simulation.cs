using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Core = Jitter2.Dynamics.RigidBody;        // the simulated body; RigidBody is the component

namespace Morvane.Engine;

/// <summary>
/// Simulates falling bodies and the solid colliders that hold them up. It is created for the first body that falls,
/// and does nothing while all bodies sleep.
/// </summary>
sealed class Simulation : IBroadPhaseFilter
{
    // Many short substeps: with fewer, a light limb that carries a heavy one never comes to rest.
    readonly Jitter2.World world = new()
    {
        SolveMode = SolveMode.Deterministic,
        SubstepCount = 4,
        SolverIterations = (solver: 6, relaxation: 2),
    };
    readonly List<RigidBody> bodies = [];

    /// <summary>Whether a body is awake or was removed, so that the next step has to be simulated.</summary>
    bool isDisturbed;

    public Simulation() => world.BroadPhaseFilter = this;

    public List<CharacterJoint> Joints { get; } = [];

    public Core Add(RigidBody body)
    {
        bodies.Add(body);
        var core = world.CreateRigidBody();
        core.Tag = body;
        core.DeactivationTime = TimeSpan.FromSeconds(0.5);
        core.DeactivationThreshold = (angular: 0.2f, linear: 0.6f);
        return core;
    }

    public void Remove(RigidBody body, Core core)
    {
        bodies.Remove(body);
        Remove(core);
    }

    /// <summary>Removes a body, and wakes those that were in contact with it.</summary>
    public void Remove(Core core)
    {
        foreach (var neighbour in core.Connections)
            neighbour.SetActivationState(true);
        world.Remove(core);
        isDisturbed = true;
    }

    /// <summary>Creates a static copy of a collider.</summary>
    public Core AddStaticBody(Collider collider)
    {
        var core = world.CreateRigidBody();
        core.Tag = collider;
        core.MotionType = MotionType.Static;
        core.AddShapes(Array.ConvertAll(collider.Solids, static solid => solid.ToShape(Vector3.Zero, Quaternion.Identity)),
            MassInertiaUpdateMode.Preserve);
        return core;
    }

    public void Step(ColliderList colliders, float seconds)
    {
        for (int i = bodies.Count - 1; i >= 0; i--)     // backwards, because Prepare may remove a body
            isDisturbed |= bodies[i].Prepare(seconds);
        if (!isDisturbed)
            return;
        isDisturbed = false;
        foreach (var joint in Joints)
            joint.Prepare(world, seconds);
        colliders.Refresh();
        foreach (ref readonly var entry in colliders.All)
            if (entry.Collider is { IsSolid: true, Body: null or { IsKinematic: true } } solid)
                (solid.StaticBody ??= new StaticBody(this, solid)).Update();
            else
                entry.Collider.RemoveStaticBody();
        world.Gravity = Physics.Gravity;
        world.Step(seconds, multiThread: false);
        foreach (var body in bodies)
            body.ApplySimulation();
        foreach (var body in bodies)                    // after all have moved, because moving a parent also moves its children
            body.Motion.Settle();
    }

    /// <summary>Whether two shapes can collide. This depends on their layers, but those that belong together never do.</summary>
    public bool Filter(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        var (a, b) = (((RigidBodyShape)one).RigidBody.Tag as Component, ((RigidBodyShape)other).RigidBody.Tag as Component);
        return a is not null && b is not null
            && Layers.ShouldCollide(a.SceneObject.Layer, b.SceneObject.Layer)
            && !RigidBody.AreLinked(a as RigidBody ?? ((Collider)a).Body, b as RigidBody ?? ((Collider)b).Body);
    }
}
