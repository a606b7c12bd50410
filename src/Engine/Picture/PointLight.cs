namespace Morvane.Engine;

/// <summary>A light at its object's position, for surfaces and figures: a torch on the gun, a burning barrel.</summary>
public sealed class PointLight : Component
{
    public static ActiveList<PointLight> Active { get; } = new();

    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    /// <summary>Distance in metres at which the light has faded out; 0 turns it off.</summary>
    public float Range { get; set; } = 10;

    /// <summary>Angle in degrees of the cone along the object's forward direction; 360 shines in all directions.</summary>
    public float Cone { get; set; } = 360;

    /// <summary>Whether it lights only figures. Light that makes the hands visible must not light the wall beside them.</summary>
    public bool OnlyFigures { get; set; }

    protected internal override void OnEnabled() => Active.Add(this);

    protected internal override void OnDisabled() => Active.Remove(this);
}
