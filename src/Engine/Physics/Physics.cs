using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Raycasts against the colliders of all scenes. Directions need not be normalised. A mask selects the layers, and triggers
/// are hit like solid colliders. A collider that contains the origin is hit at distance 0.
/// </summary>
public static class Physics
{
    sealed class State
    {
        public readonly ColliderList Colliders = new();
        public readonly Contacts Contacts = new();
        public Simulation? Simulation;
        public Vector3 Gravity = new(0, -9.81f, 0);
    }

    static readonly PerRun<State> state = new(() => new State());

    internal static ColliderList Colliders => state.Value.Colliders;

    internal static Simulation Simulation => state.Value.Simulation ??= new Simulation();

    /// <summary>Metres per second squared.</summary>
    public static Vector3 Gravity
    {
        get => state.Value.Gravity;
        set => state.Value.Gravity = value;
    }

    /// <summary>Finds the nearest hit.</summary>
    public static bool Raycast(Vector3 origin, Vector3 direction, out RayHit hit,
        float maxDistance = float.PositiveInfinity, int mask = Layers.All) =>
        SphereCast(origin, 0, direction, out hit, maxDistance, mask);

    /// <summary>Finds the first collider that a moving sphere touches. The distance is that moved by its centre.</summary>
    public static bool SphereCast(Vector3 origin, float radius, Vector3 direction, out RayHit hit,
        float maxDistance = float.PositiveInfinity, int mask = Layers.All) =>
        Colliders.FindNearest(new Sweep(origin, direction, radius, maxDistance), mask, out hit);

    /// <summary>Fills the list with all colliders that a moving sphere touches, the nearest first.</summary>
    public static bool SphereCastAll(Vector3 origin, float radius, Vector3 direction, List<RayHit> hits,
        float maxDistance = float.PositiveInfinity, int mask = Layers.All) =>
        Colliders.FindAll(new Sweep(origin, direction, radius, maxDistance), mask, hits);

    /// <summary>
    /// Simulates a short fall out of sight. The first one in a scene takes some hundredths of a
    /// second, which should be spent while it loads.
    /// </summary>
    public static void WarmUp()
    {
        var root = new SceneObject("Warm up").Transform;
        root.Position = new Vector3(0, -500, 0);
        new SceneObject("Ground", root).AddComponent<BoxCollider>();
        RigidBody? previousBody = null;
        foreach (float swing in new[] { 0, 30 })    // a hinge and a joint that swings to all sides
        {
            var limb = new SceneObject("Limb", root);
            limb.Transform.LocalPosition = Vector3.UnitY;
            limb.AddComponent<CapsuleCollider>();
            var body = limb.AddComponent<RigidBody>();
            var joint = limb.AddComponent<CharacterJoint>();
            (joint.ConnectedBody, joint.Swing, joint.CrossSwing) = (previousBody, swing, swing);
            previousBody = body;
        }
        for (int step = 0; step < 10; step++)
            Simulation.Step(Colliders, Clock.FixedStep);
        root.SceneObject.DestroyNow();
    }

    /// <summary>Runs one physics step, and calls the callbacks for collisions and triggers.</summary>
    internal static void Step()
    {
        state.Value.Simulation?.Step(Colliders, Clock.FixedStep);
        state.Value.Contacts.Step(Colliders);
    }
}
