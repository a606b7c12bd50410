using System.Numerics;

namespace Morvane.Engine;

/// <summary>An entry in the list of colliders, with the bounding box and the values that each pair needs.</summary>
struct Bounds
{
    public Vector3 Low, High;
    public Collider Collider;
    public RigidBody? Body;

    /// <summary>Whether it has a body, or has moved since the last step. A collider that has just appeared has not.</summary>
    public bool IsMoving;

    /// <summary>Callbacks that the components of the collider and of its body implement.</summary>
    public Callbacks Callbacks;

    int shapeVersion, lastStepVersion;

    /// <summary>Updates the bounding box if the collider has moved.</summary>
    public void Refresh()
    {
        Collider.Refresh();
        if (shapeVersion == Collider.ShapeVersion)
            return;
        shapeVersion = Collider.ShapeVersion;
        (Low, High) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        foreach (ref readonly var solid in Collider.Solids.AsSpan())
            (Low, High) = (Vector3.Min(Low, solid.Low), Vector3.Max(High, solid.High));
    }

    public void UpdateIsMoving()
    {
        Body = Collider.Body;
        IsMoving = Body is not null || (shapeVersion != lastStepVersion && lastStepVersion != 0);
        Callbacks = Collider.SceneObject.Callbacks | (Body?.SceneObject.Callbacks ?? Callbacks.None);
        lastStepVersion = shapeVersion;
    }

    public readonly bool IsInMask(int mask) => (mask & (1 << Collider.SceneObject.Layer)) != 0;

    /// <summary>Whether the mask contains its layer. If so, also updates the bounding box, which is needed only then.</summary>
    public bool MatchesMask(int mask)
    {
        if (!IsInMask(mask))
            return false;
        Refresh();
        return true;
    }

    public readonly bool Overlaps(Vector3 low, Vector3 high) =>
        Low.X <= high.X && High.X >= low.X && Low.Y <= high.Y && High.Y >= low.Y && Low.Z <= high.Z && High.Z >= low.Z;

    public readonly bool IsNear(in Bounds other, float gap) => Overlaps(other.Low - new Vector3(gap), other.High + new Vector3(gap));
}
