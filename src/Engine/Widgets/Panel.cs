using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A layer of the interface: the widgets below it are drawn over those of all panels with a lower depth. It can clip and
/// fade them. While it is disabled they are neither drawn nor touchable, but continue to run.
/// </summary>
public sealed class Panel : Component
{
    /// <summary>Panels with the same depth are drawn in the order of the hierarchy.</summary>
    public int Depth { get; set; }

    /// <summary>Fades everything below the panel. Below 0.001 nothing is drawn or touchable.</summary>
    public float Alpha { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>
    /// The visible rectangle in units relative to the panel: centre x and y, width and height.
    /// Without a width or height nothing is clipped.
    /// </summary>
    public Vector4 Clip { get; set; }

    /// <summary>Offset of the clip rectangle. A scroll view moves the panel one way and this the other.</summary>
    public Vector2 ClipOffset { get; set; }

    /// <summary>
    /// Units over which the content fades out at the edges: x on the left and right, y at the top and bottom. In a scroll
    /// view it fades only where there is more content.
    /// </summary>
    public Vector2 Softness { get; set; }

    /// <summary>Fraction of the softness that the left, bottom, right and top edge have now, 0 to 1.</summary>
    internal Vector4 EdgeFades { get; set; } = Vector4.One;

    public bool Clips => Clip.Z > 0 && Clip.W > 0;

    internal override void OnAttached() => WidgetNode.Of(SceneObject).Panel = this;
}
