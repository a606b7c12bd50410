namespace QProject;

/// <summary>What a kind of zombie scores in a crossbow trial.</summary>
public sealed class ConfigCrossbowZombieScoreRecord
{
    /// <summary>A ZombieModel.</summary>
    public int ZombieType;
    public int Score;
}
