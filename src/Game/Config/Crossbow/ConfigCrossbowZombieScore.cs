namespace QProject;

/// <summary>Points for each kind of zombie in a crossbow trial.</summary>
public sealed class ConfigCrossbowZombieScore : GConfigDataTable<ConfigCrossbowZombieScoreRecord>
{
    public ConfigCrossbowZombieScoreRecord? GetRecordsById(int id) => records.Find(score => score.ZombieType == id);

    /// <summary>Returns 1 for a kind that is not in the table.</summary>
    public int GetScoreByZombieId(int zombieid) => GetRecordsById(zombieid)?.Score ?? 1;
}
