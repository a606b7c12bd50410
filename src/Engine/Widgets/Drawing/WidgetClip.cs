using System.Numerics;

namespace Morvane.Engine;

/// <summary>The part of the window in which a panel's widgets are visible.</summary>
/// <param name="ToUnit">Converts pixels so that the visible part becomes the square from -1 to 1.</param>
/// <param name="Hardness">
/// For the left, bottom, right and top edge: half the size of the visible part, divided by the
/// length over which its content fades out.
/// </param>
/// <param name="Bounds">Left, bottom, right and top in pixels.</param>
readonly record struct WidgetClip(Matrix3x2 ToUnit, Vector4 Hardness, Vector4 Bounds)
{
    const float MaxHardness = 100_000;

    public static WidgetClip Window(Vector2 size) => Of(new Vector4(0, 0, size.X, size.Y), new Vector4(MaxHardness));

    /// <param name="toPixels">Converts the panel's local space to window pixels.</param>
    public static WidgetClip Of(Panel panel, Matrix3x2 toPixels, in WidgetClip outerClip)
    {
        var half = new Vector2(panel.Clip.Z, panel.Clip.W) / 2;
        var center = new Vector2(panel.Clip.X, panel.Clip.Y) + panel.ClipOffset;
        var softness = new Vector4(panel.Softness, panel.Softness.X, panel.Softness.Y) * panel.EdgeFades;
        var hardness = Vector4.Min(new Vector4(MaxHardness), new Vector4(half, half.X, half.Y) / Vector4.Max(softness, new Vector4(1e-6f)));
        var (a, b) = (Vector2.Transform(center - half, toPixels), Vector2.Transform(center + half, toPixels));
        if (MathF.Abs(toPixels.M12) + MathF.Abs(toPixels.M21) < 1e-4f)
        {
            // Panels are rarely rotated. Without rotation they are also clipped by those around them.
            var (low, high) = (Vector2.Min(a, b), Vector2.Max(a, b));
            low = Vector2.Max(low, new Vector2(outerClip.Bounds.X, outerClip.Bounds.Y));
            high = Vector2.Max(low, Vector2.Min(high, new Vector2(outerClip.Bounds.Z, outerClip.Bounds.W)));
            return Of(new Vector4(low, high.X, high.Y), hardness);
        }
        var (c, d) = (Vector2.Transform(center + half * new Vector2(-1, 1), toPixels), Vector2.Transform(center + half * new Vector2(1, -1), toPixels));
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        Matrix3x2.Invert(toPixels, out var inverse);
        var toClip = inverse * Matrix3x2.CreateTranslation(-center) * Matrix3x2.CreateScale(Vector2.One / half);
        return new WidgetClip(toClip, hardness, new Vector4(min, max.X, max.Y));
    }

    static WidgetClip Of(Vector4 bounds, Vector4 hardness)
    {
        var low = new Vector2(bounds.X, bounds.Y);
        var half = Vector2.Max(new Vector2(0.01f), (new Vector2(bounds.Z, bounds.W) - low) / 2);
        return new WidgetClip(Matrix3x2.CreateTranslation(-low - half) * Matrix3x2.CreateScale(Vector2.One / half), hardness, bounds);
    }

    public bool Contains(Vector2 pixel)
    {
        var position = Vector2.Abs(Vector2.Transform(pixel, ToUnit));
        return position.X <= 1 && position.Y <= 1;
    }

    public bool Intersects(Vector2 low, Vector2 high) =>
        high.X > Bounds.X && high.Y > Bounds.Y && low.X < Bounds.Z && low.Y < Bounds.W;
}
