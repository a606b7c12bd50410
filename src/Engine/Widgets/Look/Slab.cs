namespace Morvane.Engine;

/// <summary>A dark, flat panel with a light top edge and a shadow.</summary>
public sealed class Slab : Widget
{
    public Slab() => Color = Palette.Slab.WithAlpha(0.95f);

    /// <summary>How much is cut off the left corners, in units.</summary>
    public float Cut { get; set => Set(ref field, value); }

    public bool Shadow { get; set => Set(ref field, value); } = true;

    protected internal override void Paint(Brush brush)
    {
        if (Shadow)
            brush.Shadow(brush.Area, Cut, drop: 8, blur: 14, alpha: 0.5f);
        brush.Tag(brush.Area, Color, Cut);
        brush.Fill(new Box(Cut, 0, Width - Cut, 1), Palette.Bone.WithAlpha(0.22f));
    }
}
