using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>
/// Everything visible of the interface in draw order: by panel depth, then widget depth, then hierarchy. The list is rebuilt
/// for each frame. Objects below a hidden one are skipped.
/// </summary>
sealed class WidgetList
{
    /// <summary>
    /// An object counts as hidden if its scale is below the first value, or if it is rotated almost
    /// edge-on. The game hides screens this way.
    /// </summary>
    const float HiddenScale = 0.00101f, EdgeOn = 0.002f;

    const float Invisible = 0.001f;

    /// <summary>A widget, or a scene component that is drawn among the widgets.</summary>
    public record struct Shown(Widget? Widget, IDrawnInInterface? Thing, Matrix3x2 ToPixels, float Alpha, int Clip);

    public record struct Touchable(TouchArea Area, Matrix3x2 ToPixels, int Clip);

    /// <summary>Values that an object inherits from its parents.</summary>
    readonly record struct Inherited(float Alpha, int Panel, int Clip);

    static readonly PerRun<WidgetList> current = new(() => new WidgetList());

    readonly List<Shown> widgets = [];
    readonly List<Touchable> touchables = [];
    readonly List<WidgetClip> clips = [];
    readonly DrawOrder panelOrder = new(), widgetOrder = new(), touchOrder = new();
    int[] panelRanks = new int[16];
    (Vector2 Origin, float Scale) view;
    int frame = -1;

    public static WidgetList Current => current.Value;

    public ReadOnlySpan<WidgetClip> Clips => CollectionsMarshal.AsSpan(clips);

    /// <summary>Adds a clip for quads that belong to no widget of this frame. Returns its index.</summary>
    public int Add(in WidgetClip clip)
    {
        clips.Add(clip);
        return clips.Count - 1;
    }

    public int Count => widgets.Count;

    /// <summary>The widgets in draw order, from the lowest to the topmost.</summary>
    public ref readonly Shown this[int index] => ref CollectionsMarshal.AsSpan(widgets)[widgetOrder[index]];

    /// <summary>Returns the topmost touchable object that is visible at a pixel.</summary>
    public TouchArea? At(Vector2 pixel)
    {
        for (int index = touchables.Count - 1; index >= 0; index--)
        {
            ref var touchable = ref CollectionsMarshal.AsSpan(touchables)[touchOrder[index]];
            if (!clips[touchable.Clip].Shows(pixel) || !Matrix3x2.Invert(touchable.ToPixels, out var back))
                continue;
            if (touchable.Area.Covers(Vector2.Transform(pixel, back)))
                return touchable.Area;
        }
        return null;
    }

    /// <summary>Converts a window pixel to an object's local space; null if the object is hidden.</summary>
    public static Vector2? ToSpaceOf(Transform place, Vector2 pixel) =>
        UiRoot.Of(place) is { } root && Matrix3x2.Invert(ToPixels(place, root.View), out var back) ? Vector2.Transform(pixel, back) : null;

    /// <summary>Whether an area is visible and nothing covers its centre.</summary>
    public bool IsInReach(TouchArea area)
    {
        foreach (ref readonly var touchable in CollectionsMarshal.AsSpan(touchables))
            if (touchable.Area == area)
                return At(Vector2.Transform(area.Center, touchable.ToPixels)) == area;
        return false;
    }

    /// <summary>
    /// Returns the only clickable button of the kind <see cref="ButtonKind.Go"/> or, without one, the button with the space
    /// key as shortcut. Null if there are several, and while the player is typing.
    /// </summary>
    public SceneObject? FindDefaultButton()
    {
        SceneObject? found = null, spaced = null;
        foreach (var (area, _, _) in touchables)
        {
            if (area.GetComponent<InputField>() is { IsFocused: true })
                return null;
            if (area.GetComponent<Button>() is not { Enabled: true } button)
                continue;
            bool isBright = area.GetComponent<TagButton>() is { Kind: ButtonKind.Go };
            if ((!isBright && button.Key != Key.Space) || !IsInReach(area))
                continue;
            if (isBright && found != null)
                return null;
            if (isBright)
                found = area.SceneObject;
            else
                spaced = area.SceneObject;
        }
        return found ?? spaced;
    }

    /// <summary>Whether the list is still the one that the last frame was drawn with.</summary>
    public bool IsFresh => frame == Clock.Frame - 1;

    public void Refresh()
    {
        if (!IsFresh)
            Gather();
    }

    public void Gather()
    {
        frame = Clock.Frame;
        widgets.Clear();
        touchables.Clear();
        clips.Clear();
        panelOrder.Clear();
        widgetOrder.Clear();
        touchOrder.Clear();
        var pixels = UiRoot.Pixels;
        clips.Add(WidgetClip.Window(pixels));
        panelOrder.Add(0, 0);                       // for widgets without a panel
        foreach (var root in UiRoot.Active)
        {
            view = root.View;
            Visit(root.Transform, new Inherited(1, 0, 0));
        }
        Sort();
    }

    void Sort()
    {
        panelOrder.Sort([0]);
        if (panelRanks.Length < panelOrder.Count)
            Array.Resize(ref panelRanks, panelOrder.Count * 2);
        for (int rank = 0; rank < panelOrder.Count; rank++)
            panelRanks[panelOrder[rank]] = rank;
        widgetOrder.Sort(panelRanks);
        touchOrder.Sort(panelRanks);
    }

    /// <summary>Adds an object and everything below it.</summary>
    /// <returns>The lowest depth of its widgets or, if it has none, of those below it.</returns>
    int Visit(Transform place, Inherited above)
    {
        if (IsHidden(place))
            return int.MaxValue;
        int lowest = int.MaxValue, touch = -1;
        if (place.SceneObject.WidgetNode is { } node)
        {
            var toPixels = ToPixels(place, view);
            if (node.Panel.OrNull() is { } panel)
            {
                if (!panel.Enabled)
                    return int.MaxValue;
                above = Enter(panel, toPixels, above);
            }
            float alpha = above.Alpha;
            foreach (var widget in node.Widgets)
            {
                if (above.Alpha * widget.Alpha >= Invisible)
                {
                    widgetOrder.Add(above.Panel, widget.Depth);
                    widgets.Add(new Shown(widget, null, toPixels, above.Alpha * widget.Alpha, above.Clip));
                }
                alpha *= widget.Alpha;
                lowest = Math.Min(lowest, widget.Depth);
            }
            above = above with { Alpha = alpha };
            foreach (var thing in node.Things)
            {
                widgetOrder.Add(above.Panel, thing.Order);
                widgets.Add(new Shown(null, thing, toPixels, alpha, above.Clip));
            }
            if (alpha < Invisible)
                return lowest;
            if (node.Touch is { } area)
            {
                touch = touchOrder.Add(above.Panel, lowest);
                touchables.Add(new Touchable(area, toPixels, above.Clip));
            }
        }
        int below = int.MaxValue;
        foreach (var child in place)
            if (child.SceneObject.ActiveSelf)
                below = Math.Min(below, Visit(child, above));
        if (lowest != int.MaxValue)
            return lowest;
        // A touch area without its own widget gets the lowest depth of the widgets below it.
        if (touch >= 0)
            touchOrder.SetDepth(touch, below == int.MaxValue ? 0 : below);
        return below;
    }

    Inherited Enter(Panel panel, Matrix3x2 toPixels, Inherited above)
    {
        int clip = above.Clip;
        if (panel.Clips)
        {
            clips.Add(WidgetClip.Of(panel, toPixels, clips[above.Clip]));
            clip = clips.Count - 1;
        }
        return new Inherited(above.Alpha * panel.Alpha, panelOrder.Add(0, panel.Depth), clip);
    }

    static bool IsHidden(Transform place)
    {
        var scale = place.LocalScale;
        if (MathF.Abs(scale.X) < HiddenScale || MathF.Abs(scale.Y) < HiddenScale)
            return true;
        var turn = place.LocalRotation;
        return (turn.X != 0 || turn.Y != 0) && MathF.Abs(1 - 2 * (turn.X * turn.X + turn.Y * turn.Y)) < EdgeOn;
    }

    static Matrix3x2 ToPixels(Transform place, (Vector2 Origin, float Scale) view)
    {
        var world = place.World;
        return new Matrix3x2(world.M11 * view.Scale, world.M12 * view.Scale, world.M21 * view.Scale, world.M22 * view.Scale,
            world.M41 * view.Scale + view.Origin.X, world.M42 * view.Scale + view.Origin.Y);
    }
}
