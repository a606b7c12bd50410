using System.Numerics;

namespace Morvane.Engine;

/// <summary>The thread that a hanging tag is tied with. It leads from this object's place to a point.</summary>
public sealed class TagThread : Widget
{
    public TagThread() => Color = Ink.BoneShade;

    /// <summary>Units from this object.</summary>
    public Vector2 To { get; set => Set(ref field, value); }

    public float Sag { get; set => Set(ref field, value); } = 30;

    protected internal override float Reach => To.Length() + Math.Abs(Sag);

    // The painter's y goes down.
    protected internal override void Paint(Brush brush) => brush.Thread(Vector2.Zero, new Vector2(To.X, -To.Y), Sag, Color);
}
