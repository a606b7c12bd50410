using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// An animation curve that interpolates smoothly between keys: x is the time, y the
/// value. In templates <c>[[0, 0], [1, 1]]</c>.
/// </summary>
[PartOfComponent]
public sealed class Curve
{
    public Vector2[] Keys = [];

    public Curve() { }

    public Curve(params Vector2[] keys) => Keys = keys;

    /// <summary>Returns the value at a time. It is constant before the first key and after the last one.</summary>
    public float Evaluate(float time)
    {
        if (Keys.Length == 0)
            return 0;
        int next = 0;
        while (next < Keys.Length && Keys[next].X <= time)
            next++;
        if (next == 0 || next == Keys.Length)
            return Keys[Math.Min(next, Keys.Length - 1)].Y;
        var (from, to) = (Keys[next - 1], Keys[next]);
        float length = to.X - from.X, fraction = (time - from.X) / length;
        float square = fraction * fraction, cube = square * fraction;
        return (2 * cube - 3 * square + 1) * from.Y + (cube - 2 * square + fraction) * length * Slope(next - 1)
            + (3 * square - 2 * cube) * to.Y + (cube - square) * length * Slope(next);
    }

    /// <summary>
    /// Slope of the curve at a key: that of the line between its neighbours, or 0 at a peak or valley.
    /// </summary>
    float Slope(int key)
    {
        if (key == 0 || key == Keys.Length - 1)
            return SlopeBetween(Math.Max(0, key - 1), Math.Min(Keys.Length - 1, key + 1));
        float before = SlopeBetween(key - 1, key), after = SlopeBetween(key, key + 1);
        if (before * after <= 0)
            return 0;
        // A curve that is up to three times as steep as the lines beside it does not overshoot its keys.
        float limit = 3 * Math.Min(Math.Abs(before), Math.Abs(after));
        return Math.Clamp(SlopeBetween(key - 1, key + 1), -limit, limit);
    }

    float SlopeBetween(int first, int second)
    {
        var difference = Keys[second] - Keys[first];
        return difference.X > 0 ? difference.Y / difference.X : 0;
    }
}
