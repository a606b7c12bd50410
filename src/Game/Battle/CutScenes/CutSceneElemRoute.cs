namespace QProject;

/// <summary>The camera rides along a route.</summary>
public sealed class CutSceneElemRoute : CutSceneElemBase
{
    public QRoute Route;

    /// <summary>Metres a second.</summary>
    public float Speed = 1;

    /// <summary>Looks where it goes.</summary>
    public bool Rotate = true;
    public bool AutoBrake;

    /// <summary>Seconds after the ride at which it is dark.</summary>
    public float DelayBlack;
}
