namespace QProject;

/// <summary>The kinds of targets in crossbow trials.</summary>
public sealed class ConfigCrossbowObject : GConfigDataTable<ConfigCrossbowObjectRecord>
{
    public ConfigCrossbowObjectRecord? GetRecordsById(int id) => records.Find(target => target.ObjectId == id);
}
