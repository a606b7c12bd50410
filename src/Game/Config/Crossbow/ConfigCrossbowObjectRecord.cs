namespace QProject;

/// <summary>A kind of target.</summary>
public sealed class ConfigCrossbowObjectRecord
{
    public int ObjectId;
    public string ObjectName;
    public int Score;

    /// <summary>Its sprite on the result screen.</summary>
    public string spritename;
}
