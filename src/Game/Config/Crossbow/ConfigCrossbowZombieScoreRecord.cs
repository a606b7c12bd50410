namespace QProject;

/// <summary>The score for a kind of zombie in a crossbow trial.</summary>
public sealed class ConfigCrossbowZombieScoreRecord
{
    /// <summary>A ZombieModel.</summary>
    public int ZombieType;
    public int Score;
}
