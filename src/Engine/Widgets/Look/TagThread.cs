using System.Numerics;

namespace Morvane.Engine;

/// <summary>The thread of a hanging tag, from this object's position to another point.</summary>
public sealed class TagThread : Widget
{
    public TagThread() => Color = Palette.BoneShade;

    /// <summary>End of the thread, in units from this object.</summary>
    public Vector2 End { get; set => Set(ref field, value); }

    public float Sag { get; set => Set(ref field, value); } = 30;

    protected internal override float PaintMargin => End.Length() + Math.Abs(Sag);

    // The brush has y down.
    protected internal override void Paint(Brush brush) => brush.Thread(Vector2.Zero, new Vector2(End.X, -End.Y), Sag, Color);
}
