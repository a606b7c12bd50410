namespace Morvane.Engine;

/// <summary>Shows a value from 0 to 1 as the width of another widget, or with a <see cref="Bar"/> on the same object.</summary>
public class ProgressBar : Component
{
    float value;

    /// <summary>
    /// Width of the foreground when the bar is full. It is a setting, so that copies of a half-full bar keep it.
    /// </summary>
    [Setting] float fullWidth;

    /// <summary>
    /// The widget whose width shows the value, as a fraction of its full width. A filled sprite changes its fill instead.
    /// </summary>
    public Widget? Foreground;

    /// <summary>Moves with the end of the foreground.</summary>
    public Transform? Thumb;

    /// <summary>Sent after each change, including changes by code.</summary>
    public MessageCall? Change;

    /// <summary>Clamped to 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            float constrained = Constrain(value);
            if (constrained == this.value)
                return;
            this.value = constrained;
            UpdateBar();
            if (!IsCreated)
                return;                             // set by a template or a copy: there are no listeners yet
            Changed?.Invoke(constrained);
            Change?.Send(this);
        }
    }

    public event Action<float>? Changed;

    private protected virtual float Constrain(float requested) => float.IsNaN(requested) ? 0 : Math.Clamp(requested, 0, 1);

    protected internal override void OnCreated() => UpdateBar();

    void UpdateBar()
    {
        if (TryGetComponent<Bar>(out var bar))
            bar.Value = value;
        if (Foreground.OrNull() is { } foreground)
        {
            if (fullWidth == 0)
                fullWidth = foreground.Width;
            if (foreground is Sprite { Kind: SpriteKind.Filled } sprite)
                sprite.Fill = value;
            else
                // A width of 0 would mean the natural one.
                foreground.Width = Math.Max(0.001f, fullWidth * value);
        }
        if (Thumb.OrNull() is { } thumb && Track is var (left, width))
            thumb.LocalPosition = thumb.LocalPosition with { X = left + width * value };
    }

    /// <summary>Left end of the bar in local space, and its width.</summary>
    private protected (float Left, float Width) Track
    {
        get
        {
            if (Foreground.OrNull() is { } foreground)
                return (foreground.Transform.LocalPosition.X - foreground.Pivot.ToFraction().X * fullWidth, fullWidth);
            return GetComponent<Widget>() is { } widget ? (-widget.Pivot.ToFraction().X * widget.Width, widget.Width) : (0, 0);
        }
    }
}
