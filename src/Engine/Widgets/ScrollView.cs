using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Makes the content below it scrollable within the clip rectangle of its panel, which must be on the same object. It moves
/// the object one way and the rectangle the other. A drag may start anywhere inside.
/// </summary>
public sealed class ScrollView : Component
{
    /// <summary>Units scrolled per step of the mouse wheel.</summary>
    const float Notch = 80;

    /// <summary>Speed in units per second below which it stops.</summary>
    const float Slowest = 20;

    /// <summary>Exponential rate per second at which the wheel and the spring at the ends reach their target.</summary>
    const float Haste = 14;

    Vector2 speed, push, dragged;
    bool isHeld, isShowing;
    int shownVersion = -1, shownChildren;
    Vector4 shownClip;

    /// <summary>Directions in which it may scroll. Content that fits does not scroll.</summary>
    public bool Horizontal = true, Vertical = true;

    /// <summary>How far the content glides after a flick.</summary>
    public float Momentum = 35;

    /// <summary>Units that stay empty before the first and after the last item.</summary>
    public float Margin;

    /// <summary>Scroll bars. They show the position, and scroll when their value is set by the player or by code.</summary>
    public ProgressBar? HorizontalBar { get; set => Follow(ref field, value, ScrollAcross); }

    public ProgressBar? VerticalBar { get; set => Follow(ref field, value, ScrollDown); }

    /// <summary>Whether it still glides or springs back.</summary>
    public bool IsMoving => speed != Vector2.Zero || push != Vector2.Zero;

    /// <summary>Whether there is more content than fits in.</summary>
    public bool HasMore => Follows(Vector2.One) != Vector2.Zero;

    /// <summary>Scroll position: 0 at the left and top, 1 at the right and bottom.</summary>
    [Runtime]
    public Vector2 Place
    {
        get
        {
            var (content, view) = (Content(), View);
            return new Vector2(Share(view.Low.X - content.Low.X, content.Width - view.Width),
                Share(content.High.Y - view.High.Y, content.Height - view.Height));
        }
        set
        {
            Stop();
            var (content, view) = (Content(), View);
            var way = new Vector2(content.Width - view.Width, content.Height - view.Height);
            Move(Follows(new Vector2(view.Low.X - content.Low.X - value.X * way.X, view.High.Y - content.High.Y + value.Y * way.Y)));
            Move(Overshoot(Vector2.Zero));
        }
    }

    Panel Panel => field ??= GetComponent<Panel>() ?? throw new InvalidOperationException($"{this} needs a Panel on the same object.");

    /// <summary>The visible rectangle in local space.</summary>
    Extent View
    {
        get
        {
            var middle = new Vector2(Panel.Clip.X, Panel.Clip.Y) + Panel.ClipOffset;
            var half = new Vector2(Panel.Clip.Z, Panel.Clip.W) / 2;
            return new Extent(middle - half, middle + half);
        }
    }

    Extent Content()
    {
        var margin = KeepScrollableAxes(new Vector2(Margin));
        return Extent.Below(Transform) is { IsEmpty: false } extent ? new Extent(extent.Low - margin, extent.High + margin) : View;
    }

    static float Share(float passed, float way) => way < 0.5f ? 0 : Math.Clamp(passed / way, 0, 1);

    /// <summary>Returns how strongly an edge fades, from the units of content that are hidden behind it.</summary>
    static float More(float hidden) => Math.Clamp(hidden / 30, 0, 1);

    /// <summary>Returns the view that a drag on an object scrolls.</summary>
    internal static ScrollView? For(SceneObject touched)
    {
        if (touched.GetComponent<DragScroll>() is { } drag && (!drag.Enabled || drag.View != null))
            return drag.Enabled && drag.View!.IsActive ? drag.View : null;
        return touched.GetComponentInParent<ScrollView>() is { IsActive: true } view ? view : null;
    }

    /// <summary>Limits a movement to the directions in which it may scroll.</summary>
    Vector2 KeepScrollableAxes(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>Limits a drag to the directions in which there is more content than fits in.</summary>
    internal Vector2 Follows(Vector2 way)
    {
        var (content, view) = (Content(), View);
        return KeepScrollableAxes(way) * new Vector2(content.Width > view.Width + 1 ? 1 : 0, content.Height > view.Height + 1 ? 1 : 0);
    }

    /// <summary>Stops gliding and springing at once.</summary>
    public void Stop() => speed = push = dragged = Vector2.Zero;

    /// <summary>Scrolls to the start: the left and top end.</summary>
    public void ResetPosition() => Place = Vector2.Zero;

    /// <summary>Moves the content by some units, without limits.</summary>
    public void Move(Vector2 by)
    {
        Transform.LocalPosition += new Vector3(by, 0) * Transform.LocalScale;
        Panel.ClipOffset -= by;
    }

    /// <summary>
    /// Scrolls smoothly by steps of the mouse wheel. Positive ones, away from the player, scroll towards the start.
    /// </summary>
    public void Scroll(float notches)
    {
        speed = Vector2.Zero;
        push += (Follows(Vector2.One).Y > 0 ? new Vector2(0, -notches) : new Vector2(notches, 0)) * Notch;
        push += Overshoot(push);
    }

    internal void Hold()
    {
        isHeld = true;
        Stop();
    }

    internal void Drag(Vector2 by)
    {
        by = Follows(by);
        // Beyond an end the content follows at a third of the speed.
        var over = Overshoot(Vector2.Zero);
        Move(new Vector2(over.X * by.X < 0 ? by.X / 3 : by.X, over.Y * by.Y < 0 ? by.Y / 3 : by.Y));
        dragged += by;
    }

    internal void Release() => isHeld = false;

    static void Follow(ref ProgressBar? field, ProgressBar? bar, Action<float> scroll)
    {
        if (field is not null)
            field.Changed -= scroll;
        field = bar;
        if (bar is not null)
            bar.Changed += scroll;
    }

    void ScrollAcross(float place)
    {
        if (!isShowing)
            Place = Place with { X = place };
    }

    void ScrollDown(float place)
    {
        if (!isShowing)
            Place = Place with { Y = place };
    }

    // Makes the gaps between items touchable as well.
    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<TouchArea>();

    protected internal override void OnAnimation()
    {
        bool changed = shownVersion != Transform.Version || shownChildren != Transform.ChildCount || shownClip != Panel.Clip;
        if (isHeld)
            FollowDrag(Math.Max(0.001f, Clock.RealDelta));
        else if (IsMoving || changed)
            Glide(Clock.RealDelta);
        if (changed || shownVersion != Transform.Version)
            ShowPlace();
    }

    /// <summary>
    /// Measures the speed for a flick. It is smoothed, because mice do not report movement in every frame, and drops to 0 if
    /// the pointer rests before it is released.
    /// </summary>
    void FollowDrag(float seconds)
    {
        speed = Vector2.Lerp(dragged / seconds, speed, MathF.Exp(-seconds * Haste));
        dragged = Vector2.Zero;
    }

    void Glide(float seconds)
    {
        float last = 0.25f * Math.Max(1, Momentum) / 35;
        float left = MathF.Exp(-seconds / last);
        var over = Overshoot(Vector2.Zero);
        if (over != Vector2.Zero)
            (speed, push) = (Vector2.Zero, over);
        var step = speed * last * (1 - left) + push * (1 - MathF.Exp(-seconds * Haste));
        push -= push * (1 - MathF.Exp(-seconds * Haste));
        speed *= left;
        if (push.Length() < 0.5f)
            (step, push) = (step + push, Vector2.Zero);
        if (speed.Length() < Slowest)
            speed = Vector2.Zero;
        if (step != Vector2.Zero)
            Move(step);
    }

    /// <summary>Returns the movement back into the limits, after the content has moved by some units.</summary>
    Vector2 Overshoot(Vector2 by)
    {
        var (content, view) = (Content(), View);
        var (low, high) = (content.Low + by, content.High + by);
        var over = KeepScrollableAxes(new Vector2(GetOvershoot(low.X, high.X, view.Low.X, view.High.X), GetOvershoot(low.Y, high.Y, view.Low.Y, view.High.Y)));
        return over.Length() < 0.01f ? Vector2.Zero : over;
    }

    /// <summary>Content longer than the view must cover it; shorter content must lie within it.</summary>
    static float GetOvershoot(float low, float high, float viewLow, float viewHigh)
    {
        var (toLow, toHigh) = (viewLow - low, viewHigh - high);
        return Math.Clamp(0, Math.Min(toLow, toHigh), Math.Max(toLow, toHigh));
    }

    void ShowPlace()
    {
        (shownVersion, shownChildren, shownClip) = (Transform.Version, Transform.ChildCount, Panel.Clip);
        var (content, view) = (Content(), View);
        Panel.Fades = new Vector4(More(view.Low.X - content.Low.X), More(view.Low.Y - content.Low.Y),
            More(content.High.X - view.High.X), More(content.High.Y - view.High.Y));
        if (HorizontalBar.OrNull() == null && VerticalBar.OrNull() == null)
            return;
        var place = Place;
        isShowing = true;
        if (HorizontalBar.OrNull() is { } horizontal)
            horizontal.Value = place.X;
        if (VerticalBar.OrNull() is { } vertical)
            vertical.Value = place.Y;
        isShowing = false;
    }
}
