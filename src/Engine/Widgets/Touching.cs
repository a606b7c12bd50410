using System.Numerics;

namespace Morvane.Engine;

/// <summary>Who is touched. Each frame, before components run, clicks, drags and hovers go to the topmost touchable object.</summary>
public static class Touching
{
    /// <summary>A pointer that moves no farther, in units, still clicks what lies in a scroll view.</summary>
    const float ClickSlack = 8;

    /// <summary>Seconds. The second half of a double click comes sooner.</summary>
    public const float DoubleClick = 0.4f;

    sealed class State
    {
        public SceneObject? Hovered, Pressed, LastTouched;

        /// <summary>Pressed while the mouse rested.</summary>
        public SceneObject? Early;
        public ScrollView? View;
        public bool IsDragging;
        public Vector2 Pointer, Way;
        public float Rest, RestsUntil;

        /// <summary>The only place where the mouse rests; null for everywhere.</summary>
        public Vector2? RestsAt;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>The object under the pointer. During a click it is the clicked one. Code that sends a click by hand may set it before.</summary>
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
    /// For those who move something when they are told of a drag: whether the pointer has gone far enough for that. Letting go is
    /// no click then.
    /// </summary>
    public static bool TakeDrag() => state.Value.IsDragging |= state.Value.Way.Length() > ClickSlack;

    /// <summary>The topmost touchable object at a point of the window, in pixels from the lower left corner.</summary>
    public static SceneObject? At(Vector2 pixel)
    {
        WidgetList.Current.Gather();
        return WidgetList.Current.At(pixel)?.SceneObject;
    }

    /// <summary>Does what a click on the object would do, wherever the pointer is.</summary>
    public static void Click(SceneObject target)
    {
        Hovered = LastTouched = target;
        target.GetComponent<TouchArea>()?.TellClicked();
        target.Send("OnClick");
    }

    /// <summary>
    /// The mouse clicks nothing for so many seconds, because what lies under it has just changed: a click now was meant for what
    /// was there before. It can drag, and keys go on from the first picture.
    /// </summary>
    public static void Rest(float seconds) => (state.Value.Rest, state.Value.RestsAt) = (seconds, null);

    /// <summary>The second half of a double click does nothing, a click beside it does.</summary>
    public static void RestHere()
    {
        if (state.Value.Rest <= 0)
            (state.Value.Rest, state.Value.RestsAt) = (DoubleClick, Input.Pointer);
    }

    /// <summary>Whatever is held is let go without a click: the player has turned to another window.</summary>
    internal static void GiveUp() => state.Value.IsDragging = true;

    /// <summary>Tells everybody what the pointer does in this frame.</summary>
    internal static void Deliver()
    {
        var now = state.Value;
        // It counts from the first frame that the player can have seen, however long the last one took. Keys of this one were pressed before.
        bool isUnseen = now.Rest > 0;
        if (isUnseen)
            (now.Rest, now.RestsUntil) = (0, Clock.RealTime + now.Rest);
        bool moved = now.Pointer != Input.Pointer;
        var delta = (Input.Pointer - now.Pointer) * (UiRoot.Height / Math.Max(1, UiRoot.Pixels.Y));
        now.Pointer = Input.Pointer;
        if (Input.WasPressed(Key.Enter) && !Input.MouseCaptured && !isUnseen)
            TakeNextStep();
        bool pressed = Input.WasPressed(PointerButton.Left), released = Input.WasReleased(PointerButton.Left);
        // Without a window nobody looks, so what lies under the pointer matters only when it does something.
        if (!WidgetList.Current.IsFresh && !moved && !pressed && !released && Input.Wheel == 0)
            return;

        var over = Input.MouseCaptured || DeveloperGui.HasPointer ? null : Find();
        Hover(now, over);
        if (pressed && Clock.RealTime < now.RestsUntil && (now.RestsAt is not { } place || Vector2.Distance(place, Input.Pointer) <= ClickSlack))
            (now.Pressed, now.Early, now.Way) = (null, over, Vector2.Zero);
        else if (pressed)
            Press(now, over);
        else if (moved && now.Early.OrNull() is { } early)
            BeginDrag(now, early, delta);
        else if (moved && Pressed is { ActiveInHierarchy: true } held)      // what has closed under the pointer is not dragged on
            Drag(now, held, delta);
        if (released || Input.MouseCaptured)
            Release(now, over);
        if (Input.Wheel != 0 && over != null)
            Turn(over, Input.Wheel);
    }

    /// <summary>Enter does what the screen's one bright button does. With Alt it is the window's.</summary>
    static void TakeNextStep()
    {
        if (Input.IsAltHeld)
            return;
        WidgetList.Current.Refresh();
        if (WidgetList.Current.FindNextStep() is { } button)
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
        Tell(before, "OnHover", false, static (area, on) => area.TellHovered(on));
        Tell(over, "OnHover", true, static (area, on) => area.TellHovered(on));
    }

    static void Press(State now, SceneObject? over)
    {
        (now.Pressed, now.Early, now.View, now.IsDragging, now.Way) = (over, null, null, false, Vector2.Zero);
        if (over == null)
            return;
        now.LastTouched = over;
        now.View = ScrollView.For(over);
        now.View?.Hold();
        Tell(over, "OnPress", true, static (area, on) => area.TellPressed(on));
    }

    /// <summary>Once the pointer has gone far enough, a press that came too early to click still drags.</summary>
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
        Tell(held, "OnDrag", delta, static (area, by) => area.TellDragged(by));
    }

    static void Release(State now, SceneObject? over)
    {
        now.Early = null;
        if (Pressed is not { } held)
            return;
        now.Pressed = null;
        now.View.OrNull()?.LetGo();
        Tell(held, "OnPress", false, static (area, on) => area.TellPressed(on));
        if (held == over && !now.IsDragging && !held.IsDestroyed)
            Click(held);
    }

    /// <summary>The wheel scrolls the view around the object, or else is told to the nearest object upwards that listens.</summary>
    static void Turn(SceneObject over, float notches)
    {
        if (ScrollView.For(over) is { } view)
        {
            view.Scroll(notches);
            return;
        }
        for (var place = over.Transform; place is not null && !place.SceneObject.Send("OnScroll", notches); place = place.Parent) { }
    }

    static void Tell<T>(SceneObject? who, string message, T what, Action<TouchArea, T> tell)
    {
        if (who == null || who.IsDestroyed)
            return;
        if (who.GetComponent<TouchArea>() is { } area)
            tell(area, what);
        who.Send(message, what);
    }
}
