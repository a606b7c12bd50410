using System.Numerics;

namespace Morvane.Engine;

/// <summary>The rectangle that widgets take up in the space of an object, y upwards.</summary>
public readonly record struct Extent(Vector2 Low, Vector2 High)
{
    static readonly Extent nothing = new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    public float Width => High.X - Low.X;

    public float Height => High.Y - Low.Y;

    public bool IsEmpty => High.X < Low.X;

    /// <summary>The room that all takes that shows below an object, in its own space.</summary>
    public static Extent Below(Transform top)
    {
        var extent = nothing;
        foreach (var child in top)
            Add(child, Matrix4x4.Identity, ref extent);
        return extent;
    }

    /// <summary>The room that an object takes with all that shows on and below it, in the world.</summary>
    public static Extent InWorld(SceneObject top)
    {
        var extent = nothing;
        if (top.ActiveInHierarchy && top.Transform.Parent is { } parent)
            Add(top.Transform, parent.World, ref extent);
        return extent;
    }

    // Local matrices are put together on the way down: the top may be hidden, and then the world has no way back.
    static void Add(Transform place, in Matrix4x4 toTop, ref Extent extent)
    {
        if (!place.SceneObject.ActiveSelf || place.LocalScale.X == 0 || place.LocalScale.Y == 0)
            return;
        var matrix = Matrix4x4.CreateScale(place.LocalScale) * Matrix4x4.CreateFromQuaternion(place.LocalRotation)
            * Matrix4x4.CreateTranslation(place.LocalPosition) * toTop;
        if (place.SceneObject.WidgetNode is { Widgets: [{ Size: { X: > 0, Y: > 0 } size } widget, ..] })
        {
            // What a card holds lies in the card.
            var low = -widget.Pivot.Share() * size;
            var (a, b) = (Vector2.Transform(low, matrix), Vector2.Transform(low + size, matrix));
            extent = new Extent(Vector2.Min(extent.Low, Vector2.Min(a, b)), Vector2.Max(extent.High, Vector2.Max(a, b)));
            return;
        }
        foreach (var child in place)
            Add(child, matrix, ref extent);
    }
}
