namespace QProject;

/// <summary>A way along which gifts cross the scene.</summary>
public sealed class ConfigGiftRouteRecord
{
    [Unique] public int index;

    /// <summary>Metres a second, and how far a gift may differ from it.</summary>
    public float speed, alphaSpeed;

    /// <summary>Seconds between two gifts, and how far they may differ from it.</summary>
    public float timeSpawn, alphaTimeSpawn;
}
