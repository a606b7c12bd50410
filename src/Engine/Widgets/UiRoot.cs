using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The root of a user interface. Lengths below it are in units of a virtual screen, which is 600 high and has the aspect
/// ratio of the window. Its origin is the centre. In the world it is 2 metres high.
/// </summary>
public sealed class UiRoot : Component
{
    /// <summary>Height of the virtual screen in units.</summary>
    public const float Height = 600;

    /// <summary>Size of a unit in metres.</summary>
    public const float MetresPerUnit = 2 / Height;

    static readonly ActiveList<UiRoot> active = new();

    /// <summary>All active roots, in the order in which they became active.</summary>
    public static ActiveList<UiRoot> Active => active;

    /// <summary>Size of the virtual screen in units.</summary>
    public static Vector2 Size => new(Height * WindowSize.X / Math.Max(1, WindowSize.Y), Height);

    /// <summary>Size of the window in pixels.</summary>
    public static Vector2 WindowSize => Device.ScreenSize;

    /// <summary>
    /// The camera for everything below, for a map that can be moved and zoomed. Without one the
    /// world's origin is the centre of the window.
    /// </summary>
    public Camera? Camera;

    /// <summary>Position of the world's origin and length of a metre, in pixels of the window.</summary>
    internal (Vector2 Origin, float Scale) View
    {
        get
        {
            if (Camera.OrNull() is not { } camera)
                return (WindowSize / 2, WindowSize.Y / 2);
            var area = camera.PixelArea;
            float scale = area.W / 2 / Math.Max(0.0001f, camera.Size);
            var position = camera.Transform.Position;
            return (new Vector2(area.X + area.Z / 2, area.Y + area.W / 2) - new Vector2(position.X, position.Y) * scale, scale);
        }
    }

    /// <summary>Returns the root that an object belongs to; null if the object belongs to the scene.</summary>
    internal static UiRoot? Of(Transform transform)
    {
        var ancestor = transform;
        while (ancestor.Parent is not null && ancestor.SceneObject.GetComponent<UiRoot>() == null)
            ancestor = ancestor.Parent;
        return ancestor.SceneObject.GetComponent<UiRoot>();
    }

    protected internal override void OnCreated() => Transform.LocalScale = new Vector3(MetresPerUnit);

    protected internal override void OnEnabled() => active.Add(this);

    protected internal override void OnDisabled() => active.Remove(this);
}
