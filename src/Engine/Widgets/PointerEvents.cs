using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Sends pointer input to objects. Each frame, before components run, the topmost touchable
/// object receives clicks, drags and hovers.
/// </summary>
public static class PointerEvents
{
    /// <summary>
    /// Maximum distance in units that the pointer may move during a click on the content of a
    /// scroll view. Beyond it, the press is a drag.
    /// </summary>
    const float MaxClickMovement = 8;

    /// <summary>Maximum seconds between the two clicks of a double click.</summary>
    public const float DoubleClickSeconds = 0.4f;

    sealed class State
    {
        public SceneObject? Hovered, Pressed, LastTouched;

        /// <summary>The object that was pressed while clicks were suppressed.</summary>
        public SceneObject? SuppressedPress;

        /// <summary>The scroll view around the pressed object.</summary>
        public ScrollView? View;

        public bool IsDragging;

        /// <summary>Position of the pointer in the last frame, in pixels.</summary>
        public Vector2 Pointer;

        /// <summary>Movement since the press, in units.</summary>
        public Vector2 Movement;

        /// <summary>Seconds for which to suppress clicks from the next frame on; 0 if there is no new request.</summary>
        public float IgnoreSeconds;

        /// <summary>Real time until which clicks are suppressed.</summary>
        public float IgnoreClicksUntil;

        /// <summary>The only position where clicks are suppressed, in pixels; null for everywhere.</summary>
        public Vector2? IgnoreClicksAt;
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
    public static bool TryStartDrag() => state.Value.IsDragging |= state.Value.Movement.Length() > MaxClickMovement;

    /// <summary>Returns the topmost touchable object at a point of the window, in pixels from the bottom left corner.</summary>
    public static SceneObject? FindAt(Vector2 pixel)
    {
        WidgetList.Current.Rebuild();
        return WidgetList.Current.FindAt(pixel)?.SceneObject;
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
    public static void IgnoreClicksFor(float seconds) => (state.Value.IgnoreSeconds, state.Value.IgnoreClicksAt) = (seconds, null);

    /// <summary>Suppresses the second click of a double click, but not clicks elsewhere.</summary>
    public static void IgnoreDoubleClick()
    {
        if (state.Value.IgnoreSeconds <= 0)
            (state.Value.IgnoreSeconds, state.Value.IgnoreClicksAt) = (DoubleClickSeconds, Input.Pointer);
    }

    /// <summary>
    /// Turns the current press into a drag, so that its release is no click. Called when the window loses the focus.
    /// </summary>
    internal static void CancelClick() => state.Value.IsDragging = true;

    /// <summary>Sends the pointer input of this frame to the objects.</summary>
    internal static void DispatchEvents()
    {
        var current = state.Value;
        // The seconds count from this frame on, because the player could not see the change before, however long the last
        // frame took. Keys of this frame were pressed before the player saw it.
        bool isUnseen = current.IgnoreSeconds > 0;
        if (isUnseen)
            (current.IgnoreSeconds, current.IgnoreClicksUntil) = (0, Clock.RealTime + current.IgnoreSeconds);
        bool moved = current.Pointer != Input.Pointer;
        float unitsPerPixel = UiRoot.Height / Math.Max(1, UiRoot.WindowSize.Y);
        var delta = (Input.Pointer - current.Pointer) * unitsPerPixel;
        current.Pointer = Input.Pointer;
        if (Input.WasPressed(Key.Enter) && !Input.MouseCaptured && !isUnseen)
            ClickDefaultButton();
        bool pressed = Input.WasPressed(PointerButton.Left), released = Input.WasReleased(PointerButton.Left);
        // Without a window no frame is drawn, and the widgets would have to be listed here. That is only worth it if the
        // pointer does something.
        if (!WidgetList.Current.IsUpToDate && !moved && !pressed && !released && Input.Wheel == 0)
            return;

        var target = Input.MouseCaptured || DeveloperGui.CapturesPointer ? null : FindUnderPointer();
        Hover(current, target);
        bool areClicksIgnored = Clock.RealTime < current.IgnoreClicksUntil
            && (current.IgnoreClicksAt is not { } position || Vector2.Distance(position, Input.Pointer) * unitsPerPixel <= MaxClickMovement);
        if (pressed && areClicksIgnored)
            (current.Pressed, current.SuppressedPress, current.Movement) = (null, target, Vector2.Zero);
        else if (pressed)
            Press(current, target);
        else if (moved && current.SuppressedPress.OrNull() is { } suppressed)
            StartSuppressedDrag(current, suppressed, delta);
        else if (moved && Pressed is { ActiveInHierarchy: true } dragged)      // an object that has closed meanwhile is no longer dragged
            Drag(current, dragged, delta);
        if (released || Input.MouseCaptured)
            Release(current, target);
        if (Input.Wheel != 0 && target != null)
            DispatchScroll(target, Input.Wheel);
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

    static SceneObject? FindUnderPointer()
    {
        WidgetList.Current.Refresh();
        return WidgetList.Current.FindAt(Input.Pointer)?.SceneObject;
    }

    static void Hover(State current, SceneObject? target)
    {
        var before = Hovered;
        if (before == target)
            return;
        current.Hovered = target;
        Notify(before, "OnHover", false, static (area, entered) => area.NotifyHovered(entered));
        Notify(target, "OnHover", true, static (area, entered) => area.NotifyHovered(entered));
    }

    static void Press(State current, SceneObject? target)
    {
        (current.Pressed, current.SuppressedPress, current.View, current.IsDragging, current.Movement) = (target, null, null, false, Vector2.Zero);
        if (target == null)
            return;
        current.LastTouched = target;
        current.View = ScrollView.FindFor(target);
        current.View?.Hold();
        Notify(target, "OnPress", true, static (area, isDown) => area.NotifyPressed(isDown));
    }

    /// <summary>Turns a press whose click was suppressed into a drag, once the pointer has moved far enough.</summary>
    static void StartSuppressedDrag(State current, SceneObject pressed, Vector2 delta)
    {
        var movement = current.Movement += delta;
        if (movement.Length() <= MaxClickMovement)
            return;
        Press(current, pressed);
        current.IsDragging = true;
        Drag(current, pressed, movement);
    }

    static void Drag(State current, SceneObject pressed, Vector2 delta)
    {
        current.Movement += delta;
        if (current.View.OrNull() is { } view)
        {
            current.IsDragging |= view.KeepOverflowingAxes(current.Movement).Length() > MaxClickMovement;
            if (current.IsDragging)
                view.Drag(delta);
        }
        Notify(pressed, "OnDrag", delta, static (area, movement) => area.NotifyDragged(movement));
    }

    static void Release(State current, SceneObject? target)
    {
        current.SuppressedPress = null;
        if (Pressed is not { } pressed)
            return;
        current.Pressed = null;
        current.View.OrNull()?.Release();
        Notify(pressed, "OnPress", false, static (area, isDown) => area.NotifyPressed(isDown));
        if (pressed == target && !current.IsDragging && !pressed.IsDestroyed)
            Click(pressed);
    }

    /// <summary>
    /// Scrolls the view around the object or, without one, sends OnScroll to the nearest object upwards that handles it.
    /// </summary>
    static void DispatchScroll(SceneObject target, float notches)
    {
        if (ScrollView.FindFor(target) is { } view)
        {
            view.Scroll(notches);
            return;
        }
        for (var transform = target.Transform; transform is not null; transform = transform.Parent)
            if (transform.SceneObject.Send("OnScroll", notches))
                return;
    }

    static void Notify<T>(SceneObject? receiver, string message, T argument, Action<TouchArea, T> notify)
    {
        if (receiver == null || receiver.IsDestroyed)
            return;
        if (receiver.GetComponent<TouchArea>() is { } area)
            notify(area, argument);
        receiver.Send(message, argument);
    }
}
