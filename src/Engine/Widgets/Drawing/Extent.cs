using System.Numerics;

namespace Morvane.Engine;

/// <summary>The bounding rectangle of widgets in an object's local space, with y up.</summary>
public readonly record struct Extent(Vector2 Low, Vector2 High)
{
    static readonly Extent empty = new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    public float Width => High.X - Low.X;

    public float Height => High.Y - Low.Y;

    public bool IsEmpty => High.X < Low.X;

    /// <summary>Returns the bounds of everything visible below an object, in its local space.</summary>
    public static Extent Below(Transform parent)
    {
        var extent = empty;
        foreach (var child in parent)
            Add(child, Matrix4x4.Identity, ref extent);
        return extent;
    }

    /// <summary>Returns the bounds of an object and everything visible below it, in world space.</summary>
    public static Extent InWorld(SceneObject sceneObject)
    {
        var extent = empty;
        if (sceneObject.ActiveInHierarchy && sceneObject.Transform.Parent is { } parent)
            Add(sceneObject.Transform, parent.World, ref extent);
        return extent;
    }

    // Combines the local matrices on the way down. World matrices cannot be used, because that
    // of a hidden object may not be invertible.
    static void Add(Transform transform, in Matrix4x4 toRoot, ref Extent extent)
    {
        if (!transform.SceneObject.ActiveSelf || transform.LocalScale.X == 0 || transform.LocalScale.Y == 0)
            return;
        var matrix = Matrix4x4.CreateScale(transform.LocalScale) * Matrix4x4.CreateFromQuaternion(transform.LocalRotation)
            * Matrix4x4.CreateTranslation(transform.LocalPosition) * toRoot;
        if (transform.SceneObject.WidgetNode is { Widgets: [{ Size: { X: > 0, Y: > 0 } size } widget, ..] })
        {
            // Children of a widget are assumed to lie within it.
            var low = -widget.Pivot.ToFraction() * size;
            var (a, b) = (Vector2.Transform(low, matrix), Vector2.Transform(low + size, matrix));
            extent = new Extent(Vector2.Min(extent.Low, Vector2.Min(a, b)), Vector2.Max(extent.High, Vector2.Max(a, b)));
            return;
        }
        foreach (var child in transform)
            Add(child, matrix, ref extent);
    }
}
