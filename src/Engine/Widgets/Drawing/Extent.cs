using System.Numerics;

namespace Morvane.Engine;

/// <summary>The bounding rectangle of widgets in an object's local space, with y up.</summary>
public readonly record struct Extent(Vector2 Low, Vector2 High)
{
    static readonly Extent nothing = new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    public float Width => High.X - Low.X;

    public float Height => High.Y - Low.Y;

    public bool IsEmpty => High.X < Low.X;

    /// <summary>Returns the bounds of everything visible below an object, in its local space.</summary>
    public static Extent Below(Transform top)
    {
        var extent = nothing;
        foreach (var child in top)
            Add(child, Matrix4x4.Identity, ref extent);
        return extent;
    }

    /// <summary>Returns the bounds of an object and everything visible below it, in world space.</summary>
    public static Extent InWorld(SceneObject top)
    {
        var extent = nothing;
        if (top.ActiveInHierarchy && top.Transform.Parent is { } parent)
            Add(top.Transform, parent.World, ref extent);
        return extent;
    }

    // Combines the local matrices on the way down. World matrices cannot be used, because that
    // of a hidden object may not be invertible.
    static void Add(Transform place, in Matrix4x4 toTop, ref Extent extent)
    {
        if (!place.SceneObject.ActiveSelf || place.LocalScale.X == 0 || place.LocalScale.Y == 0)
            return;
        var matrix = Matrix4x4.CreateScale(place.LocalScale) * Matrix4x4.CreateFromQuaternion(place.LocalRotation)
            * Matrix4x4.CreateTranslation(place.LocalPosition) * toTop;
        if (place.SceneObject.WidgetNode is { Widgets: [{ Size: { X: > 0, Y: > 0 } size } widget, ..] })
        {
            // Children of a widget are assumed to lie within it.
            var low = -widget.Pivot.ToFraction() * size;
            var (a, b) = (Vector2.Transform(low, matrix), Vector2.Transform(low + size, matrix));
            extent = new Extent(Vector2.Min(extent.Low, Vector2.Min(a, b)), Vector2.Max(extent.High, Vector2.Max(a, b)));
            return;
        }
        foreach (var child in place)
            Add(child, matrix, ref extent);
    }
}
