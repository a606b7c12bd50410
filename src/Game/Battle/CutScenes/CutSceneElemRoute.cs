namespace QProject;

/// <summary>A shot in which the camera moves along a route.</summary>
public sealed class CutSceneElemRoute : CutSceneElemBase
{
    public QRoute Route;

    /// <summary>Metres per second.</summary>
    public float Speed = 1;

    /// <summary>Whether the camera looks along the route.</summary>
    public bool Rotate = true;
    public bool AutoBrake;

    /// <summary>Seconds between the end of the route and the start of the fade to black.</summary>
    public float DelayBlack;
}
