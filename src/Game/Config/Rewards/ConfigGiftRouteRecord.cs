namespace QProject;

/// <summary>A route on which gifts cross the scene.</summary>
public sealed class ConfigGiftRouteRecord
{
    [Unique] public int index;

    /// <summary>Metres per second, and the maximum random deviation.</summary>
    public float speed, alphaSpeed;

    /// <summary>Seconds between two gifts, and the maximum random deviation.</summary>
    public float timeSpawn, alphaTimeSpawn;
}
