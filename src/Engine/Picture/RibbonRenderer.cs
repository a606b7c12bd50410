using System.Numerics;

namespace Morvane.Engine;

/// <summary>A band through points that always turns its flat side to the eye.</summary>
public abstract class RibbonRenderer : Component, IDrawnInInterface
{
    public static ActiveList<RibbonRenderer> Active { get; } = new();

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Path of a picture that runs once along the whole band; without one it is plain with soft edges.</summary>
    public string Picture { get; set; } = "";

    /// <summary>0 covers what is behind, 1 adds light to it.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Among effects, and among widgets, higher ones are drawn later.</summary>
    public int Order { get; set; }

    /// <summary>The points in the world, from the start of the band to its end.</summary>
    public abstract ReadOnlySpan<Vector3> Shown { get; }

    internal override void Register(bool isActive) => WidgetNode.Register(this, isActive);

    protected internal override void OnEnabled() => Active.Join(this);

    protected internal override void OnDisabled() => Active.Leave(this);
}
