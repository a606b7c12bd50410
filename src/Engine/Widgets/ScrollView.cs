using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Makes the content below it scrollable within the clip rectangle of its panel, which must be on the same object. It moves
/// the object one way and the rectangle the other. A drag may start anywhere inside.
/// </summary>
public sealed class ScrollView : Component
{
    /// <summary>Units scrolled per step of the mouse wheel.</summary>
    const float UnitsPerNotch = 80;

    /// <summary>Speed in units per second below which it stops.</summary>
    const float MinSpeed = 20;

    /// <summary>Exponential rate per second at which the wheel and the spring at the ends reach their target.</summary>
    const float SpringRate = 14;

    Vector2 speed, pendingScroll, frameDrag;
    bool isHeld, isUpdatingBars;

    // The state of the content when the scroll bars and edge fades were last updated.
    int shownVersion = -1, shownChildren;
    Vector4 shownClip;

    /// <summary>Directions in which it may scroll. Content that fits does not scroll.</summary>
    public bool Horizontal = true, Vertical = true;

    /// <summary>How far the content glides after a flick.</summary>
    public float Momentum = 35;

    /// <summary>Units that stay empty before the first and after the last item.</summary>
    public float Margin;

    /// <summary>Scroll bar that shows the position, and scrolls when its value is set by the player or by code.</summary>
    public ProgressBar? HorizontalBar { get; set => SetBar(ref field, value, ScrollHorizontally); }

    /// <summary>Vertical scroll bar, which works like <see cref="HorizontalBar"/>.</summary>
    public ProgressBar? VerticalBar { get; set => SetBar(ref field, value, ScrollVertically); }

    /// <summary>Whether it still glides or springs back.</summary>
    public bool IsMoving => speed != Vector2.Zero || pendingScroll != Vector2.Zero;

    /// <summary>Whether there is more content than fits in.</summary>
    public bool HasOverflow => KeepOverflowingAxes(Vector2.One) != Vector2.Zero;

    /// <summary>Scroll position: 0 at the left and top, 1 at the right and bottom.</summary>
    [Runtime]
    public Vector2 ScrollPosition
    {
        get
        {
            var (content, view) = (GetContentArea(), VisibleArea);
            return new Vector2(ToFraction(view.Low.X - content.Low.X, content.Width - view.Width),
                ToFraction(content.High.Y - view.High.Y, content.Height - view.Height));
        }
        set
        {
            Stop();
            var (content, view) = (GetContentArea(), VisibleArea);
            var range = new Vector2(content.Width - view.Width, content.Height - view.Height);
            Move(KeepOverflowingAxes(new Vector2(view.Low.X - content.Low.X - value.X * range.X, view.High.Y - content.High.Y + value.Y * range.Y)));
            Move(GetCorrection(Vector2.Zero));
        }
    }

    Panel Panel => field ??= GetComponent<Panel>() ?? throw new InvalidOperationException($"{this} needs a Panel on the same object.");

    /// <summary>The visible rectangle in local space.</summary>
    Extent VisibleArea
    {
        get
        {
            var center = new Vector2(Panel.Clip.X, Panel.Clip.Y) + Panel.ClipOffset;
            var half = new Vector2(Panel.Clip.Z, Panel.Clip.W) / 2;
            return new Extent(center - half, center + half);
        }
    }

    Extent GetContentArea()
    {
        var margin = KeepScrollableAxes(new Vector2(Margin));
        return Extent.Below(Transform) is { IsEmpty: false } extent ? new Extent(extent.Low - margin, extent.High + margin) : VisibleArea;
    }

    static float ToFraction(float hidden, float range) => range < 0.5f ? 0 : Math.Clamp(hidden / range, 0, 1);

    /// <summary>Returns how strongly an edge fades, from the units of content that are hidden behind it.</summary>
    static float GetEdgeFade(float hidden) => Math.Clamp(hidden / 30, 0, 1);

    /// <summary>Returns the view that a drag on an object scrolls.</summary>
    internal static ScrollView? FindFor(SceneObject touched)
    {
        if (touched.GetComponent<DragScroll>() is { } drag && (!drag.Enabled || drag.View != null))
            return drag.Enabled && drag.View!.IsActive ? drag.View : null;
        return touched.GetComponentInParent<ScrollView>() is { IsActive: true } view ? view : null;
    }

    /// <summary>Limits a movement to the directions in which it may scroll.</summary>
    Vector2 KeepScrollableAxes(Vector2 movement) => new(Horizontal ? movement.X : 0, Vertical ? movement.Y : 0);

    /// <summary>Limits a drag to the directions in which there is more content than fits in.</summary>
    internal Vector2 KeepOverflowingAxes(Vector2 movement)
    {
        var (content, view) = (GetContentArea(), VisibleArea);
        return KeepScrollableAxes(movement) * new Vector2(content.Width > view.Width + 1 ? 1 : 0, content.Height > view.Height + 1 ? 1 : 0);
    }

    /// <summary>Stops gliding and springing at once.</summary>
    public void Stop() => speed = pendingScroll = frameDrag = Vector2.Zero;

    /// <summary>Scrolls to the start: the left and top end.</summary>
    public void ResetPosition() => ScrollPosition = Vector2.Zero;

    /// <summary>Moves the content by some units, without limits.</summary>
    public void Move(Vector2 offset)
    {
        Transform.LocalPosition += new Vector3(offset, 0) * Transform.LocalScale;
        Panel.ClipOffset -= offset;
    }

    /// <summary>
    /// Scrolls smoothly by steps of the mouse wheel. Positive ones, away from the player, scroll towards the start.
    /// </summary>
    public void Scroll(float notches)
    {
        speed = Vector2.Zero;
        bool scrollsVertically = KeepOverflowingAxes(Vector2.One).Y > 0;
        pendingScroll += (scrollsVertically ? new Vector2(0, -notches) : new Vector2(notches, 0)) * UnitsPerNotch;
        pendingScroll += GetCorrection(pendingScroll);
    }

    internal void Hold()
    {
        isHeld = true;
        Stop();
    }

    internal void Drag(Vector2 delta)
    {
        delta = KeepOverflowingAxes(delta);
        // Beyond an end the content follows at a third of the speed.
        var correction = GetCorrection(Vector2.Zero);
        Move(new Vector2(correction.X * delta.X < 0 ? delta.X / 3 : delta.X, correction.Y * delta.Y < 0 ? delta.Y / 3 : delta.Y));
        frameDrag += delta;
    }

    internal void Release() => isHeld = false;

    static void SetBar(ref ProgressBar? field, ProgressBar? bar, Action<float> scroll)
    {
        if (field is not null)
            field.Changed -= scroll;
        field = bar;
        if (bar is not null)
            bar.Changed += scroll;
    }

    void ScrollHorizontally(float position)
    {
        if (!isUpdatingBars)
            ScrollPosition = ScrollPosition with { X = position };
    }

    void ScrollVertically(float position)
    {
        if (!isUpdatingBars)
            ScrollPosition = ScrollPosition with { Y = position };
    }

    // Makes the gaps between items touchable as well.
    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<TouchArea>();

    protected internal override void OnAnimation()
    {
        bool changed = shownVersion != Transform.Version || shownChildren != Transform.ChildCount || shownClip != Panel.Clip;
        if (isHeld)
            MeasureDragSpeed(Math.Max(0.001f, Clock.RealDelta));
        else if (IsMoving || changed)
            Glide(Clock.RealDelta);
        if (changed || shownVersion != Transform.Version)
            UpdateBarsAndFades();
    }

    /// <summary>
    /// Measures the speed for a flick. It is smoothed, because mice do not report movement in every frame, and drops to 0 if
    /// the pointer rests before it is released.
    /// </summary>
    void MeasureDragSpeed(float seconds)
    {
        speed = Vector2.Lerp(frameDrag / seconds, speed, MathF.Exp(-seconds * SpringRate));
        frameDrag = Vector2.Zero;
    }

    void Glide(float seconds)
    {
        // The default momentum, 35, lets the speed fall to a third within a quarter of a second.
        float glideSeconds = 0.25f * Math.Max(1, Momentum) / 35;
        float remainingSpeed = MathF.Exp(-seconds / glideSeconds);               // as a fraction of the current speed
        float springFraction = 1 - MathF.Exp(-seconds * SpringRate);
        var correction = GetCorrection(Vector2.Zero);
        if (correction != Vector2.Zero)
            (speed, pendingScroll) = (Vector2.Zero, correction);
        var step = speed * glideSeconds * (1 - remainingSpeed) + pendingScroll * springFraction;
        pendingScroll -= pendingScroll * springFraction;
        speed *= remainingSpeed;
        if (pendingScroll.Length() < 0.5f)
            (step, pendingScroll) = (step + pendingScroll, Vector2.Zero);
        if (speed.Length() < MinSpeed)
            speed = Vector2.Zero;
        if (step != Vector2.Zero)
            Move(step);
    }

    /// <summary>Returns the movement back into the limits, after the content has moved by some units.</summary>
    Vector2 GetCorrection(Vector2 offset)
    {
        var (content, view) = (GetContentArea(), VisibleArea);
        var (low, high) = (content.Low + offset, content.High + offset);
        var correction = KeepScrollableAxes(new Vector2(
            GetCorrection(low.X, high.X, view.Low.X, view.High.X),
            GetCorrection(low.Y, high.Y, view.Low.Y, view.High.Y)));
        return correction.Length() < 0.01f ? Vector2.Zero : correction;
    }

    /// <summary>Content longer than the view must cover it; shorter content must lie within it.</summary>
    static float GetCorrection(float low, float high, float viewLow, float viewHigh)
    {
        var (toLow, toHigh) = (viewLow - low, viewHigh - high);
        return Math.Clamp(0, Math.Min(toLow, toHigh), Math.Max(toLow, toHigh));
    }

    void UpdateBarsAndFades()
    {
        (shownVersion, shownChildren, shownClip) = (Transform.Version, Transform.ChildCount, Panel.Clip);
        var (content, view) = (GetContentArea(), VisibleArea);
        Panel.EdgeFades = new Vector4(GetEdgeFade(view.Low.X - content.Low.X), GetEdgeFade(view.Low.Y - content.Low.Y),
            GetEdgeFade(content.High.X - view.High.X), GetEdgeFade(content.High.Y - view.High.Y));
        if (HorizontalBar.OrNull() == null && VerticalBar.OrNull() == null)
            return;
        var position = ScrollPosition;
        isUpdatingBars = true;
        if (HorizontalBar.OrNull() is { } horizontal)
            horizontal.Value = position.X;
        if (VerticalBar.OrNull() is { } vertical)
            vertical.Value = position.Y;
        isUpdatingBars = false;
    }
}
