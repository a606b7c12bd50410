using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>
/// Everything visible of the interface in draw order: by panel depth, then widget depth, then hierarchy. The list is rebuilt
/// for each frame. Objects below a hidden one are skipped.
/// </summary>
sealed class WidgetList
{
    /// <summary>An object with a smaller scale counts as hidden. The game hides screens with a scale of 0 or 0.001.</summary>
    const float HiddenScale = 0.00101f;

    /// <summary>
    /// An object also counts as hidden if it is turned almost edge-on: if the cosine of its angle to the screen is smaller.
    /// </summary>
    const float EdgeOnCosine = 0.002f;

    const float MinAlpha = 0.001f;

    /// <summary>A widget, or a scene component that is drawn among the widgets.</summary>
    public record struct VisibleElement(Widget? Widget, IDrawnInInterface? SceneComponent, Matrix3x2 ToPixels, float Alpha, int Clip);

    public record struct Touchable(TouchArea Area, Matrix3x2 ToPixels, int Clip);

    /// <summary>Values that an object inherits from its parents.</summary>
    /// <param name="Panel">Index in <see cref="panelOrder"/>.</param>
    /// <param name="Clip">Index in <see cref="clips"/>.</param>
    readonly record struct Inherited(float Alpha, int Panel, int Clip);

    static readonly PerRun<WidgetList> current = new(() => new WidgetList());

    readonly List<VisibleElement> widgets = [];
    readonly List<Touchable> touchables = [];
    readonly List<WidgetClip> clips = [];
    readonly DrawOrder panelOrder = new(), widgetOrder = new(), touchOrder = new();
    int[] panelRanks = new int[16];

    /// <summary>The view of the root whose objects are being added.</summary>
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
    public ref readonly VisibleElement this[int index] => ref CollectionsMarshal.AsSpan(widgets)[widgetOrder[index]];

    /// <summary>Returns the topmost touchable object that is visible at a pixel.</summary>
    public TouchArea? FindAt(Vector2 pixel)
    {
        for (int index = touchables.Count - 1; index >= 0; index--)
        {
            ref var touchable = ref CollectionsMarshal.AsSpan(touchables)[touchOrder[index]];
            if (!clips[touchable.Clip].Contains(pixel) || !Matrix3x2.Invert(touchable.ToPixels, out var inverse))
                continue;
            if (touchable.Area.Covers(Vector2.Transform(pixel, inverse)))
                return touchable.Area;
        }
        return null;
    }

    /// <summary>Converts a window pixel to an object's local space; null if it belongs to the 3D scene or has a scale of 0.</summary>
    public static Vector2? ToLocalSpace(Transform transform, Vector2 pixel) =>
        UiRoot.Of(transform) is { } root && Matrix3x2.Invert(ToPixels(transform, root.View), out var inverse) ? Vector2.Transform(pixel, inverse) : null;

    /// <summary>Whether an area is visible and nothing covers its centre.</summary>
    public bool IsReachable(TouchArea area)
    {
        foreach (ref readonly var touchable in CollectionsMarshal.AsSpan(touchables))
            if (touchable.Area == area)
                return FindAt(Vector2.Transform(area.Center, touchable.ToPixels)) == area;
        return false;
    }

    /// <summary>
    /// Returns the only clickable button of the kind <see cref="ButtonKind.Go"/> or, without one, the button with the space
    /// key as shortcut. Null if there are several, and while the player is typing.
    /// </summary>
    public SceneObject? FindDefaultButton()
    {
        SceneObject? primaryButton = null, spaceKeyButton = null;
        foreach (var (area, _, _) in touchables)
        {
            if (area.GetComponent<InputField>() is { IsFocused: true })
                return null;
            if (area.GetComponent<Button>() is not { Enabled: true } button)
                continue;
            bool isPrimary = area.GetComponent<TagButton>() is { Kind: ButtonKind.Go };
            if ((!isPrimary && button.Key != Key.Space) || !IsReachable(area))
                continue;
            if (isPrimary && primaryButton != null)
                return null;
            if (isPrimary)
                primaryButton = area.SceneObject;
            else
                spaceKeyButton = area.SceneObject;
        }
        return primaryButton ?? spaceKeyButton;
    }

    /// <summary>Whether the list is still the one that the last frame was drawn with.</summary>
    public bool IsUpToDate => frame == Clock.Frame - 1;

    /// <summary>
    /// Rebuilds the list unless it is that of the last frame. One that was built earlier in this frame is rebuilt, too,
    /// because objects may have changed since.
    /// </summary>
    public void Refresh()
    {
        if (!IsUpToDate)
            Rebuild();
    }

    public void Rebuild()
    {
        frame = Clock.Frame;
        widgets.Clear();
        touchables.Clear();
        clips.Clear();
        panelOrder.Clear();
        widgetOrder.Clear();
        touchOrder.Clear();
        var pixels = UiRoot.WindowSize;
        clips.Add(WidgetClip.Window(pixels));
        panelOrder.Add(0, 0);                       // for widgets without a panel
        foreach (var root in UiRoot.Active)
        {
            view = root.View;
            AddWithChildren(root.Transform, new Inherited(Alpha: 1, Panel: 0, Clip: 0));
        }
        Sort();
    }

    void Sort()
    {
        panelOrder.Sort([0]);                       // by depth only, even if one panel is inside another
        if (panelRanks.Length < panelOrder.Count)
            Array.Resize(ref panelRanks, panelOrder.Count * 2);
        for (int rank = 0; rank < panelOrder.Count; rank++)
            panelRanks[panelOrder[rank]] = rank;
        widgetOrder.Sort(panelRanks);
        touchOrder.Sort(panelRanks);
    }

    /// <summary>Adds an object and everything below it.</summary>
    /// <returns>The lowest depth of its widgets or, if it has none, of those below it.</returns>
    int AddWithChildren(Transform transform, Inherited inherited)
    {
        if (IsHidden(transform))
            return int.MaxValue;
        int lowestDepth = int.MaxValue, touchIndex = -1;
        if (transform.SceneObject.WidgetNode is { } node)
        {
            var toPixels = ToPixels(transform, view);
            if (node.Panel.OrNull() is { } panel)
            {
                if (!panel.Enabled)
                    return int.MaxValue;
                inherited = ApplyPanel(panel, toPixels, inherited);
            }
            float alpha = inherited.Alpha;
            foreach (var widget in node.Widgets)
            {
                if (inherited.Alpha * widget.Alpha >= MinAlpha)
                {
                    widgetOrder.Add(inherited.Panel, widget.Depth);
                    widgets.Add(new VisibleElement(widget, null, toPixels, inherited.Alpha * widget.Alpha, inherited.Clip));
                }
                alpha *= widget.Alpha;
                lowestDepth = Math.Min(lowestDepth, widget.Depth);
            }
            inherited = inherited with { Alpha = alpha };
            foreach (var component in node.SceneComponents)
            {
                widgetOrder.Add(inherited.Panel, component.Order);
                widgets.Add(new VisibleElement(null, component, toPixels, alpha, inherited.Clip));
            }
            if (alpha < MinAlpha)
                return lowestDepth;
            if (node.Touch is { } area)
            {
                touchIndex = touchOrder.Add(inherited.Panel, lowestDepth);
                touchables.Add(new Touchable(area, toPixels, inherited.Clip));
            }
        }
        int lowestChildDepth = int.MaxValue;
        foreach (var child in transform)
            if (child.SceneObject.ActiveSelf)
                lowestChildDepth = Math.Min(lowestChildDepth, AddWithChildren(child, inherited));
        if (lowestDepth != int.MaxValue)
            return lowestDepth;
        // A touch area without its own widget gets the lowest depth of the widgets below it.
        if (touchIndex >= 0)
            touchOrder.SetDepth(touchIndex, lowestChildDepth == int.MaxValue ? 0 : lowestChildDepth);
        return lowestChildDepth;
    }

    Inherited ApplyPanel(Panel panel, Matrix3x2 toPixels, Inherited inherited)
    {
        int clip = inherited.Clip;
        if (panel.Clips)
        {
            clips.Add(WidgetClip.Of(panel, toPixels, clips[inherited.Clip]));
            clip = clips.Count - 1;
        }
        return new Inherited(inherited.Alpha * panel.Alpha, panelOrder.Add(0, panel.Depth), clip);
    }

    static bool IsHidden(Transform transform)
    {
        var scale = transform.LocalScale;
        if (MathF.Abs(scale.X) < HiddenScale || MathF.Abs(scale.Y) < HiddenScale)
            return true;
        var rotation = transform.LocalRotation;
        if (rotation.X == 0 && rotation.Y == 0)
            return false;
        // The cosine of the angle between the object's plane and the screen.
        float cosine = 1 - 2 * (rotation.X * rotation.X + rotation.Y * rotation.Y);
        return MathF.Abs(cosine) < EdgeOnCosine;
    }

    static Matrix3x2 ToPixels(Transform transform, (Vector2 Origin, float Scale) view)
    {
        var world = transform.World;
        return new Matrix3x2(world.M11 * view.Scale, world.M12 * view.Scale, world.M21 * view.Scale, world.M22 * view.Scale,
            world.M41 * view.Scale + view.Origin.X, world.M42 * view.Scale + view.Origin.Y);
    }
}
