using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Turns pages: notifies <see cref="Next"/> or <see cref="Previous"/> whenever its object has been dragged far enough.
/// </summary>
public sealed class Swipe : Component
{
    /// <summary>Distance of a drag for one page, in units.</summary>
    public float Length = 100;

    /// <summary>Called after a drag to the left, which shows the next page, and after one to the right.</summary>
    public MessageCall? Next, Previous;

    float draggedDistance;

    [Message]
    void OnDrag(Vector2 delta)
    {
        if (!Enabled)
            return;
        draggedDistance += delta.X;
        if (MathF.Abs(draggedDistance) < Length)
            return;
        (draggedDistance > 0 ? Previous : Next)?.Send(this);
        draggedDistance = 0;
    }
}
