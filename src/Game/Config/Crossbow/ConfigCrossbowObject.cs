namespace QProject;

public sealed class ConfigCrossbowObject : GConfigDataTable<ConfigCrossbowObjectRecord>
{
    public ConfigCrossbowObjectRecord? GetRecordsById(int id) => records.Find(target => target.ObjectId == id);
}
