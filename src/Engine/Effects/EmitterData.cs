using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// What sends out particles of one kind. Those of a mark lie where a ray hits a surface and outlive the effect.
/// </summary>
public sealed record EmitterData
{
    public required SheetData Picture { get; init; }

    /// <summary>Seconds until it begins, and how long it sends; 0 sends as long as the effect.</summary>
    public float After { get; init; }
    public float During { get; init; }

    /// <summary>How many at once, and after how many seconds again.</summary>
    public Spread Burst { get; init; }
    public float Every { get; init; }

    /// <summary>How many a second, and on each metre that the effect is moved.</summary>
    public float Rate { get; init; }
    public float PerMetre { get; init; }

    public EmitterShape Shape { get; init; }
    public Vector3 ShapeSize { get; init; }
    public Vector3 At { get; init; }

    /// <summary>Direction, and how far off it in radians.</summary>
    public EmitterWay Way { get; init; }
    public float Cone { get; init; }
    public Spread Speed { get; init; }

    /// <summary>Seconds; or as long as the flight to the target takes.</summary>
    public Spread Life { get; init; }
    public bool ToTarget { get; init; }

    /// <summary>Width in metres, height as a share of it, and by how much of its height it is raised.</summary>
    public Spread Size { get; init; }
    public float Tall { get; init; }
    public float Lift { get; init; }
    public required Course Grow { get; init; }

    /// <summary>Radians, and radians a second.</summary>
    public Spread Turn { get; init; }
    public Spread Spin { get; init; }

    /// <summary>Each particle lies between the two; the end colour is multiplied in over its life.</summary>
    public Vector4 Colour { get; init; }
    public Vector4 OtherColour { get; init; }
    public Vector3 EndColour { get; init; }

    /// <summary>Takes the blood colour of the battle; takes the tint of the effect.</summary>
    public bool Blood { get; init; }
    public bool Tinted { get; init; }

    /// <summary>How much of it is seen, and how much of that adds light instead of covering.</summary>
    public required Course Fade { get; init; }
    public required Course Glow { get; init; }

    /// <summary>0 shines by itself, 1 takes the light of the scene.</summary>
    public float Lit { get; init; }

    /// <summary>Metres in which it fades before a surface.</summary>
    public float Soft { get; init; }

    public float Falls { get; init; }
    public float Drag { get; init; }
    public float Sway { get; init; }

    /// <summary>Share of the speed that is kept on the floor.</summary>
    public float Bounce { get; init; }

    /// <summary>Seconds of flight it is drawn out.</summary>
    public float Stretch { get; init; }

    public ParticleFacing Facing { get; init; }

    /// <summary>Lives in the effect's own space and moves with it.</summary>
    public bool Attached { get; init; }

    /// <summary>Higher ones are drawn later.</summary>
    public int Layer { get; init; }

    /// <summary>How far the ray of a mark goes.</summary>
    public float Reach { get; init; }

    /// <summary>How many there can be of one playing; the room grows when an effect is played again at once.</summary>
    public int Most { get; init; }
}
