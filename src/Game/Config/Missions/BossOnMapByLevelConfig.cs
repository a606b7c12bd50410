namespace QProject;

/// <summary>A boss that appears on the world map.</summary>
public sealed class BossOnMapByLevelConfig
{
    /// <summary>Its position in the sequence of bosses.</summary>
    [Unique] public byte level;

    /// <summary>The rank from which it appears.</summary>
    public byte levelPlayer;
    public byte battleInfoID;
}
