using System.Numerics;

namespace Morvane.Engine;

/// <summary>A collider in the list of all, with the box around it and what is looked up for each pair of neighbours.</summary>
struct Bounds
{
    public Vector3 Low, High;
    public Collider Collider;
    public RigidBody? Body;

    /// <summary>Has a body, or has gone somewhere since the last step; who only appears has not.</summary>
    public bool Moves;

    /// <summary>What the components of the collider and of its body listen for.</summary>
    public Callbacks Heard;

    int placed, seenAt;

    /// <summary>Takes over where the collider is now.</summary>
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

    public void SeeWhetherItMoves()
    {
        Body = Collider.Body;
        Moves = Body is not null || (placed != seenAt && seenAt != 0);
        Heard = Collider.SceneObject.Callbacks | (Body?.SceneObject.Callbacks ?? Callbacks.None);
        seenAt = placed;
    }

    public readonly bool IsIn(int mask) => (mask & (1 << Collider.SceneObject.Layer)) != 0;

    /// <summary>Whether its layer is asked for. Only then it matters where the collider is now, so that is found out here.</summary>
    public bool Answers(int mask)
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
