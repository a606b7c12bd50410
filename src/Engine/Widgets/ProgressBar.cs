namespace Morvane.Engine;

/// <summary>Shows a share from 0 to 1 by the length of another widget, or on a <see cref="Bar"/> of the same object.</summary>
public class ProgressBar : Component
{
    float value;

    /// <summary>The foreground's width when the bar is full: a copy of a half full one must still know it.</summary>
    [Setting] float fullWidth;

    /// <summary>As wide as the value, from its full width; a filled sprite is filled instead.</summary>
    public Widget? Foreground;

    /// <summary>Stands at the end of the foreground.</summary>
    public Transform? Thumb;

    /// <summary>Told after each change, also when code makes it.</summary>
    public Notice? Change;

    /// <summary>What lies outside of 0 to 1 is brought back into it.</summary>
    public float Value
    {
        get => value;
        set
        {
            float wanted = Bring(value);
            if (wanted == this.value)
                return;
            this.value = wanted;
            Show();
            if (!IsCreated)
                return;                             // a template or a copy sets it, nobody is there to hear
            Changed?.Invoke(wanted);
            Change?.Send(this);
        }
    }

    public event Action<float>? Changed;

    private protected virtual float Bring(float wanted) => float.IsNaN(wanted) ? 0 : Math.Clamp(wanted, 0, 1);

    protected internal override void OnCreated() => Show();

    void Show()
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
                // A width of 0 would be the natural one.
                foreground.Width = Math.Max(0.001f, fullWidth * value);
        }
        if (Thumb.OrNull() is { } thumb && Track is var (left, width))
            thumb.LocalPosition = thumb.LocalPosition with { X = left + width * value };
    }

    /// <summary>Where the bar begins, in this object's space, and how long it is.</summary>
    private protected (float Left, float Width) Track
    {
        get
        {
            if (Foreground.OrNull() is { } foreground)
                return (foreground.Transform.LocalPosition.X - foreground.Pivot.Share().X * fullWidth, fullWidth);
            return GetComponent<Widget>() is { } own ? (-own.Pivot.Share().X * own.Width, own.Width) : (0, 0);
        }
    }
}
