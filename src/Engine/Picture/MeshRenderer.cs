namespace Morvane.Engine;

/// <summary>Shows triangles that code has made, from both sides, shining by themselves.</summary>
public sealed class MeshRenderer : Component, IDrawnInInterface
{
    public static ActiveList<MeshRenderer> Active { get; } = new();

    public ShapeMesh? Mesh { get; set; }

    /// <summary>Path of a picture; without one only the colours are seen.</summary>
    public string Picture { get; set; } = "";

    public Color Color { get; set; } = Color.White;

    /// <summary>0 covers what is behind, 1 adds light to it.</summary>
    public float Glow { get; set; }

    /// <summary>Among effects, and among widgets, higher ones are drawn later.</summary>
    public int Order { get; set; }

    internal override void Register(bool isActive) => WidgetNode.Register(this, isActive);

    protected internal override void OnEnabled() => Active.Join(this);

    protected internal override void OnDisabled() => Active.Leave(this);
}
