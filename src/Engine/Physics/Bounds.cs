using System.Numerics;

namespace Morvane.Engine;

/// <summary>An entry in the list of colliders, with the bounding box and the values that each pair needs.</summary>
struct Bounds
{
    public Vector3 Low, High;
    public Collider Collider;
    public RigidBody? Body;

    /// <summary>Whether it has a body, or has moved since the last step. A collider that has just appeared has not.</summary>
    public bool Moves;

    /// <summary>Callbacks that the components of the collider and of its body implement.</summary>
    public Callbacks Heard;

    int placed, seenAt;

    /// <summary>Updates the bounding box if the collider has moved.</summary>
    public void Refresh()
    {
        Collider.Refresh();
        if (placed == Collider.Placed)
            return;
        placed = Collider.Placed;
        (Low, High) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        foreach (ref readonly var piece in Collider.Pieces.AsSpan())
            (Low, High) = (Vector3.Min(Low, piece.Low), Vector3.Max(High, piece.High));
    }

    public void UpdateIsMoving()
    {
        Body = Collider.Body;
        Moves = Body is not null || (placed != seenAt && seenAt != 0);
        Heard = Collider.SceneObject.Callbacks | (Body?.SceneObject.Callbacks ?? Callbacks.None);
        seenAt = placed;
    }

    public readonly bool IsIn(int mask) => (mask & (1 << Collider.SceneObject.Layer)) != 0;

    /// <summary>Whether the mask contains its layer. If so, also updates the bounding box, which is needed only then.</summary>
    public bool MatchesMask(int mask)
    {
        if (!IsIn(mask))
            return false;
        Refresh();
        return true;
    }

    public readonly bool Touch(Vector3 low, Vector3 high) =>
        Low.X <= high.X && High.X >= low.X && Low.Y <= high.Y && High.Y >= low.Y && Low.Z <= high.Z && High.Z >= low.Z;

    public readonly bool IsNear(in Bounds other, float gap) => Touch(other.Low - new Vector3(gap), other.High + new Vector3(gap));
}
