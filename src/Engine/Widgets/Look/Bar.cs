namespace Morvane.Engine;

/// <summary>A bar with square ends, in its colour. A loss can stay visible for a moment and then drain.</summary>
public sealed class Bar : Widget
{
    const float DrainDelay = 0.25f, DrainSeconds = 0.4f;

    float drainingValue, secondsSinceLoss, drainPerSecond;

    public Bar() => Color = Palette.Bone;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (Drains && value < field && IsActive)
            {
                drainingValue = Math.Max(drainingValue, field);
                drainPerSecond = (drainingValue - value) / DrainSeconds;
                secondsSinceLoss = 0;
            }
            Set(ref field, value);
        }
    }

    /// <summary>How much an upgrade would add, shown in <see cref="Palette.HiVis"/>.</summary>
    public float Gain { get; set => Set(ref field, value); }

    /// <summary>Number of equal segments, separated by lines.</summary>
    public int Segments { get; set => Set(ref field, value); }

    /// <summary>Whether the bar is over the 3D scene, where it needs a border.</summary>
    public bool OnScene { get; set => Set(ref field, value); }

    /// <summary>Whether the bar is on paper, where its background is lighter: a dark one would look like a full bar.</summary>
    public bool OnPaper { get; set => Set(ref field, value); }

    /// <summary>Whether losses stay visible for a moment, as in health bars.</summary>
    public bool Drains { get; set; }

    protected internal override void OnFrame()
    {
        if (drainingValue <= Value)
            return;
        secondsSinceLoss += Clock.Delta;
        if (secondsSinceLoss < DrainDelay)
            return;
        drainingValue -= drainPerSecond * Clock.Delta;
        Repaint();
    }

    protected internal override void Paint(Brush brush)
    {
        var box = brush.Area;
        brush.Fill(OnScene ? box.Inset(-2, -2) : box, OnPaper ? Palette.Print.WithAlpha(0.2f) : Palette.Void.WithAlpha(OnScene ? 0.72f : 0.9f));
        if (drainingValue > Value)
            FillFraction(brush, drainingValue, Palette.Bone.WithAlpha(0.85f));
        if (Gain > 0)
            FillFraction(brush, Math.Min(1, Value + Gain), Palette.HiVis);
        FillFraction(brush, Value, Color);
        for (int i = 1; i < Segments; i++)
            brush.Fill(new Box(box.Width * i / Segments - 0.75f, 0, 1.5f, box.Height), Palette.Void);
    }

    static void FillFraction(Brush brush, float fraction, Color colour)
    {
        if (fraction > 0)
            brush.Fill(brush.Area with { Width = brush.Area.Width * fraction }, colour);
    }
}
