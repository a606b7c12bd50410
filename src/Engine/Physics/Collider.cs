using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A volume that raycasts and other colliders hit. It follows its object, however that is moved. A solid collider
/// holds up falling bodies while it stands still or belongs to a body that is not kinematic. A trigger lets
/// everything pass and reports what is inside.
/// </summary>
public abstract class Collider : Component
{
    int lastTransformVersion = -1;

    public bool IsTrigger { get; set => ChangeShape(ref field, value); }

    /// <summary>The body that this collider is a part of: on its own object or on the nearest parent that has one.</summary>
    public RigidBody? Body
    {
        get
        {
            for (var current = Transform; current is not null; current = current.Parent)
                if (current.SceneObject.Body is { } body)
                    return body;
            return null;
        }
    }

    /// <summary>The solids in world space, as of the last refresh.</summary>
    internal RoundedBox[] Solids = new RoundedBox[1];

    /// <summary>Incremented whenever the solids change.</summary>
    internal int ShapeVersion;

    /// <summary>Index in the list of colliders; -1 while inactive.</summary>
    internal int Index = -1;

    /// <summary>Number of times it was enabled. Each time it starts new contacts with the colliders that it touches.</summary>
    internal int EnableCount;

    /// <summary>Its static copy in the simulation, which holds up falling bodies. Created only once there are any.</summary>
    internal StaticBody? StaticBody;

    /// <summary>Whether it is solid and has a finite position. NaN would break the simulation.</summary>
    internal bool IsSolid => !IsTrigger && float.IsFinite(Transform.World.Translation.LengthSquared());

    /// <summary>Casts a ray against this collider only.</summary>
    public bool Raycast(Vector3 origin, Vector3 direction, out RayHit hit, float maxDistance = float.PositiveInfinity)
    {
        Refresh();
        return Intersects(new Sweep(origin, direction, 0, maxDistance), out hit);
    }

    protected internal override void OnEnabled()
    {
        EnableCount++;
        Physics.Colliders.Add(this);
        ChangeShape();
    }

    protected internal override void OnDisabled()
    {
        Physics.Colliders.Remove(this);
        RemoveStaticBody();
        ChangeShape();
    }

    internal void RemoveStaticBody()
    {
        StaticBody?.Remove();
        StaticBody = null;
    }

    /// <summary>Recomputes the solids if the object or a setting has changed.</summary>
    internal void Refresh()
    {
        if (lastTransformVersion == Transform.Version)
            return;
        lastTransformVersion = Transform.Version;
        ShapeVersion++;
        UpdateSolids(Transform.World, Transform.Rotation, Vector3.Abs(Transform.LossyScale));
    }

    /// <summary>Computes the solids from the settings and the object's transform.</summary>
    private protected abstract void UpdateSolids(in Matrix4x4 world, Quaternion rotation, Vector3 scale);

    /// <summary>Changes a setting that affects the volume.</summary>
    private protected void ChangeShape<T>(ref T setting, T value)
    {
        setting = value;
        ChangeShape();
    }

    private protected void ChangeShape()
    {
        lastTransformVersion = -1;
        if (SceneObject is not null)                // null while it is being created
            Body?.InvalidateShape();
    }

    internal bool Intersects(in Sweep sweep, out RayHit hit)
    {
        bool isHit = false;
        float nearest = sweep.Length;
        var normal = Vector3.Zero;
        var (low, high) = sweep.BoundingBox;                // a cheap test that rules out most pieces if there are many
        foreach (ref readonly var solid in Solids.AsSpan())
            if (solid.IsNear(low, high) && sweep.IntersectsBox(solid.Low, solid.High, sweep.Radius, nearest, out _)
                && solid.Intersects(sweep, out float distance, out var solidNormal) && distance <= nearest)
                (isHit, nearest, normal) = (true, distance, solidNormal);
        if (!isHit)
        {
            hit = default;
            return false;
        }
        // The sphere of the sweep touches the collider at its surface. If it starts inside, its centre counts as the point.
        var center = sweep.Origin + sweep.Direction * nearest;
        hit = new RayHit(this, nearest > 0 ? center - normal * sweep.Radius : center, normal, nearest);
        return true;
    }

    /// <summary>Whether two colliders overlap.</summary>
    internal bool Overlaps(Collider other)
    {
        foreach (ref readonly var solid in Solids.AsSpan())
            foreach (ref readonly var otherSolid in other.Solids.AsSpan())
                if (solid.IsNear(otherSolid.Low, otherSolid.High) && RoundedBox.Overlap(solid, otherSolid))
                    return true;
        return false;
    }

    /// <summary>Whether two colliders are within this gap of each other, and at which point.</summary>
    internal bool Touches(Collider other, float gap, out Vector3 point)
    {
        var margin = new Vector3(gap);
        foreach (ref readonly var solid in Solids.AsSpan())
            foreach (ref readonly var otherSolid in other.Solids.AsSpan())
                if (solid.IsNear(otherSolid.Low - margin, otherSolid.High + margin) && RoundedBox.Distance(solid, otherSolid, out point) <= gap)
                    return true;
        point = default;
        return false;
    }
}
