namespace Morvane.Engine;

/// <summary>A bar with square ends, in its colour. A loss can stay visible for a moment and then drain.</summary>
public sealed class Bar : Widget
{
    const float Wait = 0.25f, DrainSeconds = 0.4f;

    float ghost, waited, drain;

    public Bar() => Color = Ink.Bone;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (Drains && value < field && IsActive)
                (ghost, waited, drain) = (Math.Max(ghost, field), 0, (Math.Max(ghost, field) - value) / DrainSeconds);
            Set(ref field, value);
        }
    }

    /// <summary>How much an upgrade would add, shown in <see cref="Ink.HiVis"/>.</summary>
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
        if (ghost <= Value)
            return;
        waited += Clock.Delta;
        if (waited < Wait)
            return;
        ghost -= drain * Clock.Delta;
        Repaint();
    }

    protected internal override void Paint(Brush brush)
    {
        var box = brush.Area;
        brush.Fill(OnScene ? box.Inset(-2, -2) : box, OnPaper ? Ink.Print.WithAlpha(0.2f) : Ink.Void.WithAlpha(OnScene ? 0.72f : 0.9f));
        if (ghost > Value)
            Part(brush, ghost, Ink.Bone.WithAlpha(0.85f));
        if (Gain > 0)
            Part(brush, Math.Min(1, Value + Gain), Ink.HiVis);
        Part(brush, Value, Color);
        for (int i = 1; i < Segments; i++)
            brush.Fill(new Box(box.Width * i / Segments - 0.75f, 0, 1.5f, box.Height), Ink.Void);
    }

    static void Part(Brush brush, float fraction, Color colour)
    {
        if (fraction > 0)
            brush.Fill(brush.Area with { Width = brush.Area.Width * fraction }, colour);
    }
}
