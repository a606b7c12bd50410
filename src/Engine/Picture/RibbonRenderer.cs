using System.Numerics;

namespace Morvane.Engine;

/// <summary>A ribbon through points whose flat side always faces the camera.</summary>
public abstract class RibbonRenderer : Component, IDrawnInInterface
{
    public static ActiveList<RibbonRenderer> Active { get; } = new();

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Path of a texture that covers the whole ribbon once; if empty, the ribbon is plain with soft edges.</summary>
    public string Texture { get; set; } = "";

    /// <summary>0 covers the background, 1 adds light to it.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Drawing order among effects and among widgets: higher ones are drawn later.</summary>
    public int Order { get; set; }

    /// <summary>The points in world space, from the start of the ribbon to its end.</summary>
    public abstract ReadOnlySpan<Vector3> WorldPoints { get; }

    internal override void SetRegistered(bool isActive) => WidgetNode.Register(this, isActive);

    protected internal override void OnEnabled() => Active.Add(this);

    protected internal override void OnDisabled() => Active.Remove(this);
}
