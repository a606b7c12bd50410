namespace Morvane.Engine;

/// <summary>A lamp at its object's place that lights surfaces and figures: a torch on the gun, a burning barrel.</summary>
public sealed class PointLight : Component
{
    public static ActiveList<PointLight> Active { get; } = new();

    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    /// <summary>Metres at which nothing is left of it; 0 switches it off.</summary>
    public float Range { get; set; } = 10;

    /// <summary>Degrees of the cone along the object's forward direction; 360 shines all around.</summary>
    public float Cone { get; set; } = 360;

    /// <summary>Whether the place stays as it is: what makes hands readable must not light the wall beside them.</summary>
    public bool OnlyFigures { get; set; }

    protected internal override void OnEnabled() => Active.Join(this);

    protected internal override void OnDisabled() => Active.Leave(this);
}
