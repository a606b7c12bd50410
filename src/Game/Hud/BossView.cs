using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The area of the screen that a boss covers, in the interface's world. Labels must not overlap it.</summary>
public readonly record struct BossView(Vector2 Middle, Vector2 Half)
{
    /// <summary>
    /// Distance from the centre of the head to its top, and half the width of the area, as fractions of the boss's height.
    /// </summary>
    const float Crown = 0.14f, Breadth = 0.5f;

    const float ToUnits = 300;

    /// <summary>Returns null if no living boss is in view.</summary>
    public static BossView? Now()
    {
        if (Game.boss.OrNull() is not { livingState: ZombieLivingState.ZOMBIE_LIVING } boss || boss.headPart?.fastCollider == null
            || GuiManager.PlaceInInterface(boss.Transform.Position) is not { } feet || GuiManager.PlaceInInterface(Gameplay.HeadOf(boss)) is not { } head)
            return null;
        float height = MathF.Abs(head.Y - feet.Y) * (1 + Crown);
        return new BossView(new Vector2((head.X + feet.X) / 2, feet.Y + height / 2), new Vector2(height * Breadth, height / 2));
    }

    public bool Covers(Vector3 place) => MathF.Abs(place.X - Middle.X) < Half.X && MathF.Abs(place.Y - Middle.Y) < Half.Y;

    /// <summary>
    /// Returns the distance in units by which a label has to move outwards to be beside the
    /// boss; 0 if it does not overlap the boss.
    /// </summary>
    /// <param name="from">Position of the label's inner edge in units; negative to the left of the centre.</param>
    public float GetOffsetBesideBoss(float from, float length, float bottom, float top)
    {
        float side = MathF.Sign(from);
        float near = (Middle.X * side - Half.X) * ToUnits, far = (Middle.X * side + Half.X) * ToUnits, start = MathF.Abs(from);
        bool touches = near < start + length && far > start && (Middle.Y - Half.Y) * ToUnits < top && (Middle.Y + Half.Y) * ToUnits > bottom;
        return touches ? side * (far - start) : 0;
    }
}
