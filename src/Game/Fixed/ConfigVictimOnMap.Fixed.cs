namespace QProject;

public sealed partial class ConfigVictimOnMap
{
    public ConfigVictimOnMapRecord? GetRecordById(int id) => FindRecordByIndex(nameof(ConfigVictimOnMapRecord.Id), id);
}
