using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The area of the screen that a boss covers, in the interface's world. Labels must not overlap it.</summary>
public readonly record struct BossView(Vector2 Center, Vector2 HalfSize)
{
    /// <summary>
    /// Distance from the centre of the head to its top, and half the width of the area, as fractions of the boss's height.
    /// </summary>
    const float HeadFraction = 0.14f, HalfWidthFraction = 0.5f;

    const float UnitsPerHalfScreen = 300;

    /// <summary>Returns null if no living boss is in view.</summary>
    public static BossView? FindCurrent()
    {
        if (Game.boss.OrNull() is not { livingState: ZombieLivingState.ZOMBIE_LIVING } boss || boss.headPart?.fastCollider == null
            || GuiManager.WorldToInterface(boss.Transform.Position) is not { } feet
            || GuiManager.WorldToInterface(Gameplay.GetHeadPosition(boss)) is not { } head)
            return null;
        float height = MathF.Abs(head.Y - feet.Y) * (1 + HeadFraction);
        return new BossView(new Vector2((head.X + feet.X) / 2, feet.Y + height / 2), new Vector2(height * HalfWidthFraction, height / 2));
    }

    public bool Covers(Vector3 position) => MathF.Abs(position.X - Center.X) < HalfSize.X && MathF.Abs(position.Y - Center.Y) < HalfSize.Y;

    /// <summary>
    /// Returns the distance in units by which a label has to move outwards to be beside the
    /// boss; 0 if it does not overlap the boss.
    /// </summary>
    /// <param name="innerEdge">Position of the label's inner edge in units; negative to the left of the centre.</param>
    public float GetOffsetBesideBoss(float innerEdge, float length, float bottom, float top)
    {
        float side = MathF.Sign(innerEdge);
        float start = MathF.Abs(innerEdge);
        float bossStart = (Center.X * side - HalfSize.X) * UnitsPerHalfScreen, bossEnd = (Center.X * side + HalfSize.X) * UnitsPerHalfScreen;
        float bossBottom = (Center.Y - HalfSize.Y) * UnitsPerHalfScreen, bossTop = (Center.Y + HalfSize.Y) * UnitsPerHalfScreen;
        bool overlaps = bossStart < start + length && bossEnd > start && bossBottom < top && bossTop > bottom;
        return overlaps ? side * (bossEnd - start) : 0;
    }
}
