using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Draws the widgets below it as one sheet: all of them over those of panels with a lower depth. It can clip them to a
/// rectangle and fade them. Switched off it hides them: they are neither drawn nor touched, but go on running.
/// </summary>
public sealed class Panel : Component
{
    /// <summary>Panels of one depth lie as in the hierarchy.</summary>
    public int Depth { get; set; }

    /// <summary>Fades all below it. Under 0.001 nothing is drawn or touched.</summary>
    public float Alpha { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>What shows, in units around the panel's place: centre x and y, width and height. Without width all shows.</summary>
    public Vector4 Clip { get; set; }

    /// <summary>Shifts the clipped rectangle: a scroll view moves the panel one way and this the other.</summary>
    public Vector2 ClipOffset { get; set; }

    /// <summary>
    /// Over how many units the content fades out at the edges: left and right, upper and lower. In a scroll view it does so only
    /// where there is more.
    /// </summary>
    public Vector2 Softness { get; set; }

    /// <summary>How much of that softness the left, lower, right and upper edge have now, 0 to 1.</summary>
    internal Vector4 Fades { get; set; } = Vector4.One;

    public bool Clips => Clip.Z > 0 && Clip.W > 0;

    internal override void Attached() => WidgetNode.Of(SceneObject).Panel = this;
}
