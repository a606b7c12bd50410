namespace QProject;

/// <summary>A boss that appears on the world map.</summary>
public sealed class BossOnMapByLevelConfig
{
    /// <summary>Its place in the row of bosses.</summary>
    [Unique] public byte level;

    /// <summary>The rank from which it is there.</summary>
    public byte levelPlayer;
    public byte battleInfoID;
}
