using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Turns pages: it tells whenever its object has been dragged far enough to one side.</summary>
public sealed class Swipe : Component
{
    /// <summary>Units for one page.</summary>
    public float Length = 100;

    /// <summary>Dragged to the left, which shows what comes next; and to the right.</summary>
    public Notice? Next, Before;

    float way;

    [Message]
    void OnDrag(Vector2 by)
    {
        if (!Enabled)
            return;
        way += by.X;
        if (MathF.Abs(way) < Length)
            return;
        (way > 0 ? Before : Next)?.Send(this);
        way = 0;
    }
}
