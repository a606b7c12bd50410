using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Sends pointer input to objects. Each frame, before components run, the topmost touchable
/// object receives clicks, drags and hovers.
/// </summary>
public static class Touching
{
    /// <summary>
    /// Maximum distance in units that the pointer may move during a click on the content of a
    /// scroll view. Beyond it, the press is a drag.
    /// </summary>
    const float ClickSlack = 8;

    /// <summary>Maximum seconds between the two clicks of a double click.</summary>
    public const float DoubleClick = 0.4f;

    sealed class State
    {
        public SceneObject? Hovered, Pressed, LastTouched;

        /// <summary>Pressed while clicks were suppressed.</summary>
        public SceneObject? Early;
        public ScrollView? View;
        public bool IsDragging;
        public Vector2 Pointer, Way;
        public float Rest, RestsUntil;

        /// <summary>The only position where clicks are suppressed, in pixels; null for everywhere.</summary>
        public Vector2? RestsAt;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>
    /// The object under the pointer; during a click the clicked one. Code that simulates a click may set it before.
    /// </summary>
    public static SceneObject? Hovered
    {
        get => state.Value.Hovered.OrNull();
        set => state.Value.Hovered = value;
    }

    /// <summary>The object that is held down.</summary>
    public static SceneObject? Pressed => state.Value.Pressed.OrNull();

    /// <summary>The object that was last pressed.</summary>
    public static SceneObject? LastTouched
    {
        get => state.Value.LastTouched.OrNull();
        set => state.Value.LastTouched = value;
    }

    /// <summary>
    /// Returns whether the pointer has moved far enough for a drag; releasing it is then no click.
    /// For code that moves something in OnDrag.
    /// </summary>
    public static bool TryStartDrag() => state.Value.IsDragging |= state.Value.Way.Length() > ClickSlack;

    /// <summary>Returns the topmost touchable object at a point of the window, in pixels from the bottom left corner.</summary>
    public static SceneObject? At(Vector2 pixel)
    {
        WidgetList.Current.Gather();
        return WidgetList.Current.At(pixel)?.SceneObject;
    }

    /// <summary>Simulates a click on the object, wherever the pointer is.</summary>
    public static void Click(SceneObject target)
    {
        Hovered = LastTouched = target;
        target.GetComponent<TouchArea>()?.NotifyClicked();
        target.Send("OnClick");
    }

    /// <summary>
    /// Suppresses mouse clicks for some seconds, because what is under the pointer has just changed, and a click now was
    /// meant for what was there before. Drags still work, and so does Enter once the change has been drawn.
    /// </summary>
    public static void IgnoreClicksFor(float seconds) => (state.Value.Rest, state.Value.RestsAt) = (seconds, null);

    /// <summary>Suppresses the second click of a double click, but not clicks elsewhere.</summary>
    public static void IgnoreDoubleClick()
    {
        if (state.Value.Rest <= 0)
            (state.Value.Rest, state.Value.RestsAt) = (DoubleClick, Input.Pointer);
    }

    /// <summary>Ends the current press without a click, because the window has lost the focus.</summary>
    internal static void CancelClick() => state.Value.IsDragging = true;

    /// <summary>Sends the pointer input of this frame to the objects.</summary>
    internal static void DispatchEvents()
    {
        var now = state.Value;
        // The time starts with the first frame that the player can have seen, however long the last one took.
        // Keys of this frame were pressed before that.
        bool isUnseen = now.Rest > 0;
        if (isUnseen)
            (now.Rest, now.RestsUntil) = (0, Clock.RealTime + now.Rest);
        bool moved = now.Pointer != Input.Pointer;
        float unitsPerPixel = UiRoot.Height / Math.Max(1, UiRoot.Pixels.Y);
        var delta = (Input.Pointer - now.Pointer) * unitsPerPixel;
        now.Pointer = Input.Pointer;
        if (Input.WasPressed(Key.Enter) && !Input.MouseCaptured && !isUnseen)
            ClickDefaultButton();
        bool pressed = Input.WasPressed(PointerButton.Left), released = Input.WasReleased(PointerButton.Left);
        // Without a window nothing is drawn, so the object under the pointer matters only when the pointer does something.
        if (!WidgetList.Current.IsFresh && !moved && !pressed && !released && Input.Wheel == 0)
            return;

        var over = Input.MouseCaptured || DeveloperGui.HasPointer ? null : Find();
        Hover(now, over);
        if (pressed && Clock.RealTime < now.RestsUntil
            && (now.RestsAt is not { } place || Vector2.Distance(place, Input.Pointer) * unitsPerPixel <= ClickSlack))
            (now.Pressed, now.Early, now.Way) = (null, over, Vector2.Zero);
        else if (pressed)
            Press(now, over);
        else if (moved && now.Early.OrNull() is { } early)
            BeginDrag(now, early, delta);
        else if (moved && Pressed is { ActiveInHierarchy: true } held)      // an object that has closed meanwhile is no longer dragged
            Drag(now, held, delta);
        if (released || Input.MouseCaptured)
            Release(now, over);
        if (Input.Wheel != 0 && over != null)
            Turn(over, Input.Wheel);
    }

    /// <summary>Enter clicks the main button of the screen. Alt+Enter toggles full screen instead.</summary>
    static void ClickDefaultButton()
    {
        if (Input.IsAltHeld)
            return;
        WidgetList.Current.Refresh();
        if (WidgetList.Current.FindDefaultButton() is { } button)
            Click(button);
    }

    static SceneObject? Find()
    {
        WidgetList.Current.Refresh();
        return WidgetList.Current.At(Input.Pointer)?.SceneObject;
    }

    static void Hover(State now, SceneObject? over)
    {
        var before = Hovered;
        if (before == over)
            return;
        now.Hovered = over;
        Notify(before, "OnHover", false, static (area, on) => area.NotifyHovered(on));
        Notify(over, "OnHover", true, static (area, on) => area.NotifyHovered(on));
    }

    static void Press(State now, SceneObject? over)
    {
        (now.Pressed, now.Early, now.View, now.IsDragging, now.Way) = (over, null, null, false, Vector2.Zero);
        if (over == null)
            return;
        now.LastTouched = over;
        now.View = ScrollView.For(over);
        now.View?.Hold();
        Notify(over, "OnPress", true, static (area, on) => area.NotifyPressed(on));
    }

    /// <summary>Turns a press whose click was suppressed into a drag, once the pointer has moved far enough.</summary>
    static void BeginDrag(State now, SceneObject early, Vector2 delta)
    {
        var way = now.Way += delta;
        if (way.Length() <= ClickSlack)
            return;
        Press(now, early);
        now.IsDragging = true;
        Drag(now, early, way);
    }

    static void Drag(State now, SceneObject held, Vector2 delta)
    {
        now.Way += delta;
        if (now.View.OrNull() is { } view)
        {
            now.IsDragging |= view.Follows(now.Way).Length() > ClickSlack;
            if (now.IsDragging)
                view.Drag(delta);
        }
        Notify(held, "OnDrag", delta, static (area, by) => area.NotifyDragged(by));
    }

    static void Release(State now, SceneObject? over)
    {
        now.Early = null;
        if (Pressed is not { } held)
            return;
        now.Pressed = null;
        now.View.OrNull()?.Release();
        Notify(held, "OnPress", false, static (area, on) => area.NotifyPressed(on));
        if (held == over && !now.IsDragging && !held.IsDestroyed)
            Click(held);
    }

    /// <summary>
    /// Scrolls the view around the object or, without one, sends OnScroll to the nearest object upwards that handles it.
    /// </summary>
    static void Turn(SceneObject over, float notches)
    {
        if (ScrollView.For(over) is { } view)
        {
            view.Scroll(notches);
            return;
        }
        for (var place = over.Transform; place is not null && !place.SceneObject.Send("OnScroll", notches); place = place.Parent) { }
    }

    static void Notify<T>(SceneObject? receiver, string message, T what, Action<TouchArea, T> tell)
    {
        if (receiver == null || receiver.IsDestroyed)
            return;
        if (receiver.GetComponent<TouchArea>() is { } area)
            tell(area, what);
        receiver.Send(message, what);
    }
}
