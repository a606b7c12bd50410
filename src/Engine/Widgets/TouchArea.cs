using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Makes an object touchable while it is enabled. The topmost one under the pointer gets the input: all components of its
/// object receive the messages <c>OnHover(bool)</c>, <c>OnPress(bool)</c>, <c>OnDrag(Vector2)</c> in units, <c>OnClick()</c>
/// and <c>OnScroll(float)</c>. It covers the area of the object's widget, even if that draws nothing.
/// </summary>
public sealed class TouchArea : Component
{
    [Setting] Vector2 size, center;

    /// <summary>Size in units. By default that of the object's widget, or else of its panel's clip rectangle.</summary>
    [Runtime]
    public Vector2 Size
    {
        get => Area.Size;
        set => (center, size) = (Center, value);
    }

    /// <summary>Centre relative to the object's position. By default that of the area it covers.</summary>
    [Runtime]
    public Vector2 Center
    {
        get => Area.Center;
        set => (size, center) = (Size, value);
    }

    (Vector2 Center, Vector2 Size) Area
    {
        get
        {
            if (size != Vector2.Zero)
                return (center, size);
            if (GetComponent<Widget>() is { TouchBounds: var bounds } widget)
            {
                var corner = (Pivot.TopLeft.ToFraction() - widget.Pivot.ToFraction()) * widget.Size;
                return (corner + new Vector2(bounds.Center.X, -bounds.Center.Y), new Vector2(bounds.Width, bounds.Height));
            }
            return GetComponent<Panel>() is { Clips: true } panel
                ? (new Vector2(panel.Clip.X, panel.Clip.Y) + panel.ClipOffset, new Vector2(panel.Clip.Z, panel.Clip.W))
                : (center, Vector2.Zero);
        }
    }

    /// <summary>Called with true when the pointer enters the area, and with false when it leaves.</summary>
    public event Action<bool>? Hovered;

    /// <summary>
    /// Called with true when the area is pressed, and with false when it is released, wherever the pointer is by then.
    /// </summary>
    public event Action<bool>? Pressed;

    /// <summary>Called when the pointer moves while it holds the area, with the distance in units.</summary>
    public event Action<Vector2>? Dragged;

    /// <summary>Called when the area was pressed and released.</summary>
    public event Action? Clicked;

    internal bool Covers(Vector2 position)
    {
        var (center, size) = Area;
        var offset = Vector2.Abs(position - center) * 2;
        return offset.X <= size.X && offset.Y <= size.Y;
    }

    internal void NotifyHovered(bool entered) => InvokeSafely(Hovered, entered);

    internal void NotifyPressed(bool pressed) => InvokeSafely(Pressed, pressed);

    internal void NotifyDragged(Vector2 delta) => InvokeSafely(Dragged, delta);

    internal void NotifyClicked() => InvokeSafely(static area => area.Clicked?.Invoke(), this);

    /// <summary>Exceptions of listeners are logged with the area and not passed on.</summary>
    void InvokeSafely<T>(Action<T>? listeners, T argument)
    {
        try
        {
            listeners?.Invoke(argument);
        }
        catch (Exception error)
        {
            Log.Error(this, error);
        }
    }

    internal override void SetRegistered(bool isActive) => WidgetNode.Of(SceneObject).Touch = isActive ? this : null;
}
