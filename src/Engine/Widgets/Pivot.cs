using System.Numerics;

namespace Morvane.Engine;

/// <summary>The point of a widget that lies at its object's position.</summary>
public enum Pivot { Center, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

public static class Pivots
{
    /// <summary>Returns the point as fractions of width and height, from the bottom left corner.</summary>
    public static Vector2 ToFraction(this Pivot pivot) => pivot switch
    {
        Pivot.Left => new(0, 0.5f),
        Pivot.Right => new(1, 0.5f),
        Pivot.Top => new(0.5f, 1),
        Pivot.Bottom => new(0.5f, 0),
        Pivot.TopLeft => new(0, 1),
        Pivot.TopRight => new(1, 1),
        Pivot.BottomLeft => new(0, 0),
        Pivot.BottomRight => new(1, 0),
        _ => new(0.5f, 0.5f),
    };
}
