using System.Numerics;

namespace Morvane.Engine;

/// <summary>A vector icon, such as a lock, in its colour. Any single-coloured sprite works as well.</summary>
public sealed class Icon : Widget
{
    public Icon() => Color = Palette.Bone;

    public string IconName { get; set => Set(ref field, value); } = "";

    /// <summary>Whether it is over the 3D scene, where it needs a dark outline.</summary>
    public bool OnScene { get; set => Set(ref field, value); }

    protected override Vector2 Measure(Vector2 requested) => new(Math.Max(requested.X, requested.Y) is var side and > 0 ? side : 24);

    protected internal override void Paint(Brush brush) => brush.Icon(IconName, brush.Area, Color, OnScene);
}
