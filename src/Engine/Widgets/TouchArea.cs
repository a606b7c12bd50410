using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Makes an object touchable while it is enabled. The topmost one under the pointer gets the touch, and all components of its
/// object hear the messages <c>OnHover(bool)</c>, <c>OnPress(bool)</c>, <c>OnDrag(Vector2)</c> in units, <c>OnClick()</c> and
/// <c>OnScroll(float)</c>. It lies where the object's widget lies, also when that paints nothing.
/// </summary>
public sealed class TouchArea : Component
{
    [Setting] Vector2 size, center;

    /// <summary>Units; that of the object's widget, or of what its panel shows, unless it is set.</summary>
    [Runtime]
    public Vector2 Size
    {
        get => Area.Size;
        set => (center, size) = (Center, value);
    }

    /// <summary>From the object's place; the middle of what it covers unless it is set.</summary>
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
            if (GetComponent<Widget>() is { Touched: var touched } widget)
            {
                var corner = (Pivot.TopLeft.Share() - widget.Pivot.Share()) * widget.Size;
                return (corner + new Vector2(touched.Middle.X, -touched.Middle.Y), new Vector2(touched.Width, touched.Height));
            }
            return GetComponent<Panel>() is { Clips: true } panel
                ? (new Vector2(panel.Clip.X, panel.Clip.Y) + panel.ClipOffset, new Vector2(panel.Clip.Z, panel.Clip.W))
                : (center, Vector2.Zero);
        }
    }

    /// <summary>True when the pointer comes to lie on it, false when it leaves.</summary>
    public event Action<bool>? Hovered;

    /// <summary>True when it is pressed, false when it is let go, wherever the pointer is by then.</summary>
    public event Action<bool>? Pressed;

    /// <summary>How far the pointer moved, in units, while it holds this.</summary>
    public event Action<Vector2>? Dragged;

    /// <summary>Told when the area was pressed and let go.</summary>
    public event Action? Clicked;

    internal bool Covers(Vector2 place)
    {
        var (middle, size) = Area;
        var off = Vector2.Abs(place - middle) * 2;
        return off.X <= size.X && off.Y <= size.Y;
    }

    internal void TellHovered(bool on) => Tell(Hovered, on);

    internal void TellPressed(bool on) => Tell(Pressed, on);

    internal void TellDragged(Vector2 by) => Tell(Dragged, by);

    internal void TellClicked() => Tell(static area => area.Clicked?.Invoke(), this);

    /// <summary>An exception of those who listen is logged with the area, and confined to them.</summary>
    void Tell<T>(Action<T>? listeners, T what)
    {
        try
        {
            listeners?.Invoke(what);
        }
        catch (Exception error)
        {
            Log.Error(this, error);
        }
    }

    internal override void Register(bool isActive) => WidgetNode.Of(SceneObject).Touch = isActive ? this : null;
}
